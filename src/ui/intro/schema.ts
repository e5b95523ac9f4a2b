import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
/** The features that a diagram can show. */
export type OnboardingElementType =
  'fields' | 'jobs' | 'harvest' | 'notes' | 'hours' | 'sales' | 'storage' | 'productInventory';

export interface OnboardingSchemaElement {
  type: OnboardingElementType;
  /** Highlighted */
  active?: boolean;
  /** In a circle: stands in the middle, and always shows the fields */
  center?: boolean;
  /** In a circle: 0 is to the right of the centre, 90 below it */
  degrees?: number;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ViewStyle>;
}

/** What a feature's diagram shows: discs around the fields, or a flow from one disc to the next. */
export interface OnboardingComponentSchema {
  type: 'circle' | 'line';
  elements: OnboardingSchemaElement[];
}

export const ONE_ELEMENT_SIZE = 72;
export const CIRCLE_DIAMETER = 200;
export const CIRCLE_RADIUS = CIRCLE_DIAMETER / 2;

/** The angles of places spread evenly over the circle, the first one at the top. */
const calculateDegrees = (count: number, offset = -90): number[] =>
  Array.from({ length: count }, (_, index) => (index * 360) / count + offset);

/** Where a disc stands in the circle's square, for its centre to lie on the circle. */
export function calculateCirclePosition(degrees: number) {
  const angle = (degrees * Math.PI) / 180;
  const toEdge = CIRCLE_RADIUS - ONE_ELEMENT_SIZE / 2;
  return {
    position: 'absolute',
    left: toEdge + CIRCLE_RADIUS * Math.cos(angle),
    top: toEdge + CIRCLE_RADIUS * Math.sin(angle),
  } as const;
}

export const calculateCenterCirclePosition = () => {
  const toEdge = CIRCLE_RADIUS - ONE_ELEMENT_SIZE / 2;
  return { position: 'absolute', left: toEdge, top: toEdge } as const;
};

const AROUND_THE_FIELDS = ['jobs', 'harvest', 'sales', 'hours', 'notes'] as const;

/** The usual diagram. A hidden feature leaves its place empty, so the others stand where people know them. */
export function getDefaultCircleScheme({
  active = [],
  hide = [],
}: {
  active?: OnboardingElementType[];
  hide?: OnboardingElementType[];
} = {}): OnboardingComponentSchema {
  const places = calculateDegrees(AROUND_THE_FIELDS.length);
  const elements = [...AROUND_THE_FIELDS, 'fields' as const].map((type, index) => ({
    type,
    active: active.includes(type),
    center: type === 'fields',
    degrees: places[index],
  }));
  return { type: 'circle', elements: elements.filter(({ type }) => !hide.includes(type)) };
}

/** Where the outline of a polygon stands. Only a decision completes it, never the number of its corners. */
export enum DrawingStateEnum {
  EMPTY,
  ONE_POINT,
  TWO_POINTS,
  MANY_POINTS,
  COMPLETE,
}

/** What is drawn, or picked */
export const PolygonTypeEnum = { Shape: 'SHAPE', Circle: 'CIRCLE', Fields: 'FIELDS' } as const;
export type PolygonTypeEnum = (typeof PolygonTypeEnum)[keyof typeof PolygonTypeEnum];

/** Picking a parcel of the Spanish registry */
export const SIG_PAC_SELECT_FIELD = 'SIG_PAC_SELECT_FIELD';
export type DrawingMode = PolygonTypeEnum | typeof SIG_PAC_SELECT_FIELD;

/** Always offered */
export const POLYGON_TYPES: readonly DrawingMode[] = [PolygonTypeEnum.Shape, PolygonTypeEnum.Circle];

/** Camera moves while drawing, in milliseconds */
export const MAP_ANIMATION_DURATION = 500;

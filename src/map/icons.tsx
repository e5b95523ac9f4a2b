import type { ComponentProps } from 'react';
import Svg, { Circle, Path, SvgXml } from 'react-native-svg';
import { HAZARD_DRAWING, WARNING_DRAWING } from './drawings';

type MarkProps = Omit<ComponentProps<typeof SvgXml>, 'xml'>;

/** Entering or harvesting is not allowed yet. */
export const FieldHazardIcon = (props: MarkProps) => <SvgXml width={33} height={33} {...props} xml={HAZARD_DRAWING} />;

/** Something is still to be filled in. */
export const BigWarningIcon = (props: MarkProps) => <SvgXml width={33} height={33} {...props} xml={WARNING_DRAWING} />;

/** The point of a pin that touches the ground, for its marker */
export const PIN_ANCHOR = { x: 0.5, y: 1 };

/** A pin that stands out from any ground; larger while a finger has lifted it. */
export const MapPin = ({ color, isLifted = false }: { color: string; isLifted?: boolean }) => (
  <Svg width={isLifted ? 45 : 30} height={isLifted ? 57 : 38} viewBox="0 0 30 38">
    <Path
      d="M15 37C11 30 2 23.5 2 14.5a13 13 0 0 1 26 0C28 23.5 19 30 15 37z"
      fill={color}
      stroke="#fff"
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Circle cx={15} cy={14.5} r={4.5} fill="#fff" />
  </Svg>
);

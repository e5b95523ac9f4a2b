import type { ComponentProps } from 'react';
import { SvgXml } from 'react-native-svg';
import { HAZARD_DRAWING, WARNING_DRAWING } from './drawings';

type MarkProps = Omit<ComponentProps<typeof SvgXml>, 'xml'>;

/** Entering or harvesting is not allowed yet. */
export const FieldHazardIcon = (props: MarkProps) => <SvgXml width={33} height={33} {...props} xml={HAZARD_DRAWING} />;

/** Something is still to be filled in. */
export const BigWarningIcon = (props: MarkProps) => <SvgXml width={33} height={33} {...props} xml={WARNING_DRAWING} />;

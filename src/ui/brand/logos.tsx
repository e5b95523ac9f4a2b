import { G, Path } from 'react-native-svg';
import { Surface, type IconProps } from '../icons/icon';
import { COLOR_MAIN } from '../theme';
import { EMBLEM, NAME, NAME_LEAF, NAME_WEIGHT } from './shapes';

const Name = ({ color, transform }: { color: IconProps['color']; transform: string }) => (
  <G transform={transform}>
    <Path d={NAME} fill="none" stroke={color} strokeWidth={NAME_WEIGHT} strokeLinecap="round" strokeLinejoin="round" />
    <Path d={NAME_LEAF} fill={color} />
  </G>
);

/** The emblem over the name. */
export const TilloraLogoColored = ({ color = COLOR_MAIN, ...rest }: IconProps) => (
  <Surface width={158} height={80} viewBox="0 0 158 80" {...rest}>
    <Path d={EMBLEM} fill={color} transform="translate(57 0) scale(1.85)" />
    <Name color={color} transform="translate(21 49.5) scale(1.7)" />
  </Surface>
);

const INK = 'rgba(0, 0, 0, 0.87)';
/** Emblem and name in one line, for printed labels: a reference to it exports the drawing. */
export const TilloraLogoTextIcon = (props: IconProps) => (
  <Surface width={90} height={24} {...props}>
    <Path d={EMBLEM} fill={INK} transform="translate(0.5 4) scale(0.6667)" />
    <Name color={INK} transform="translate(21 4.2) scale(0.98)" />
  </Surface>
);

/** The emblem alone. */
export const Emblem = ({ color = COLOR_MAIN, ...rest }: IconProps) => (
  <Surface width={24} height={24} viewBox="0 0 24 24" {...rest}>
    <Path d={EMBLEM} fill={color} />
  </Surface>
);

/** Emblem and name side by side, 180 wide to 33 high. */
export const TilloraLogo = ({ color = COLOR_MAIN, ...rest }: IconProps) => (
  <Surface width={180} height={33} viewBox="0 0 180 33" {...rest}>
    <Path d={EMBLEM} fill={color} transform="translate(1 0) scale(1.375)" />
    <Name color={color} transform="translate(46 0.6) scale(1.82)" />
  </Surface>
);

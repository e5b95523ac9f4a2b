import type { ReactNode } from 'react';
import { Circle, G, Path } from 'react-native-svg';
import { Surface, type IconProps } from '../../icons/icon';
import { circle } from '../../icons/shapes';
import { COLOR_MAIN, COLOR_PROMO_40, COLOR_SECONDARY_25, COLOR_WHITE } from '../../theme';
import { Field, type Plot } from './land';

const LEAF = '#4CA07B';
const MINT = '#BFE8D2';
const SKY = '#DAE3FE';
const CLOUD = '#99ABD9';
const SOIL = '#D79A6B';
const FURROW = '#C08455';
const SUN = '#F6CF7C';

const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A hill to stand on */
const Scene = ({ children, ...rest }: IconProps & { children: ReactNode }) => (
  <Surface width={160} height={112} viewBox="0 0 160 112" aria-hidden {...rest}>
    <Path d="M6 84C40 62 120 62 154 84V96a10 10 0 0 1-10 10H16a10 10 0 0 1-10-10Z" fill={MINT} />
    {children}
  </Surface>
);

const PLOT: Plot = [
  [50, 78],
  [110, 78],
  [122, 96],
  [38, 96],
];

/** A tilled field where the first thing begins to grow */
export const NothingYetPicture = (props: IconProps) => (
  <Scene {...props}>
    <Circle cx={128} cy={26} r={12} fill={SUN} />
    <Field plot={PLOT} color={SOIL} rowColor={FURROW} count={5} />
    <Path d="M80 82V50" stroke={COLOR_PROMO_40} strokeWidth={4} {...round} />
    <Path d="M80 56C64 56 55 47 54 32C70 32 80 41 80 56Z" fill={LEAF} />
    <Path d="M80 50C80 36 89 26 106 25C106 41 96 50 80 50Z" fill={COLOR_PROMO_40} />
  </Scene>
);

/** A look through a glass that finds nothing */
export const NoResultsPicture = (props: IconProps) => (
  <Scene {...props}>
    <Field plot={PLOT} color={LEAF} rowColor={COLOR_PROMO_40} count={6} />
    <Path d="M96 60L114 80" stroke={COLOR_MAIN} strokeWidth={10} {...round} />
    <Path d={circle(78, 40, 28)} fill={COLOR_SECONDARY_25} />
    <Path d={circle(78, 40, 22)} fill={SKY} />
    <Path d="M64 38C66 31 71 27 78 26" fill="none" stroke={COLOR_WHITE} strokeWidth={4} {...round} />
  </Scene>
);

/** A mast whose waves don't reach the cloud */
export const NotLoadedPicture = (props: IconProps) => (
  <Scene {...props}>
    <Path d="M92 52H132A13 13 0 0 0 133 26A18 18 0 0 0 99 22A15 15 0 0 0 92 52Z" fill={CLOUD} />
    <G stroke={COLOR_SECONDARY_25} strokeWidth={4} fill="none" {...round}>
      <Path d="M34 94L46 50L58 94M38 80H54M42 66H50" />
    </G>
    <Path d={circle(46, 46, 5)} fill={COLOR_MAIN} />
    <Path d="M58 38A14 14 0 0 1 58 54M66 31A24 24 0 0 1 66 61" fill="none" stroke={LEAF} strokeWidth={4} {...round} />
    <Path d={circle(92, 62, 13)} fill={COLOR_MAIN} stroke={COLOR_WHITE} strokeWidth={3} />
    <Path d="M87 57L97 67M97 57L87 67" stroke={COLOR_WHITE} strokeWidth={3.5} {...round} />
  </Scene>
);

import type { ReactNode } from 'react';
import { Circle, G, Path, Rect, Text } from 'react-native-svg';
import { Surface, type IconProps } from '../../icons/icon';
import { circle, drop } from '../../icons/shapes';
import { COLOR_BLUE, COLOR_MAIN, COLOR_NEUTRAL_20, COLOR_PROMO_40, COLOR_WHITE, FONT_MAIN_BOLD } from '../../theme';

const LEAF = '#4CA07B';
const MINT = '#BFE8D2';
const SKY = '#DAE3FE';
const SUN = '#F6CF7C';
const SOIL = '#D79A6B';
const STEEL = '#767980';

const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const Name = ({ children, ...rest }: { x: number; y: number; fontSize: number; children: string }) => (
  <Text {...rest} textAnchor="middle" fontFamily={FONT_MAIN_BOLD} fontWeight="bold" fill={COLOR_NEUTRAL_20}>
    {children}
  </Text>
);

// ---------------------------------------------------------------- makers of weather stations

type BadgeProps = IconProps & { name: string; ground: string; children: ReactNode };

/** A station of the kind that the maker sells, over his name. */
const Badge = ({ name, ground, children, ...rest }: BadgeProps) => (
  <Surface width={64} height={64} viewBox="0 0 64 64" {...rest}>
    <Rect width={64} height={64} rx={12} fill={ground} />
    {children}
    <Name x={32} y={57} fontSize={12}>
      {name}
    </Name>
  </Surface>
);

/** Three cups that the wind turns */
const Anemometer = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y})`}>
    <Path d="M-9 0H9M0 0V5" stroke={COLOR_NEUTRAL_20} strokeWidth={2} {...round} />
    <Path d={circle(-10, 0, 3.5) + circle(10, 0, 3.5) + circle(0, 0, 3)} fill={COLOR_MAIN} />
  </G>
);

const RainGauge = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y})`}>
    <Path d="M-8 0H8L6 16H-6Z" fill={COLOR_WHITE} stroke={COLOR_NEUTRAL_20} strokeWidth={2} {...round} />
    <Path d="M-6.4 9H6.4L5.4 15H-5.4Z" fill={COLOR_BLUE} />
  </G>
);

const Mast = ({ x, y, height }: { x: number; y: number; height: number }) => (
  <Path d={`M${x} ${y}v${height}`} stroke={STEEL} strokeWidth={3} {...round} />
);

export const DavisLogo = (props: IconProps) => (
  <Badge {...props} name="Davis" ground={MINT}>
    <Mast x={32} y={16} height={27} />
    <Anemometer x={32} y={12} />
    <Rect x={24} y={24} width={16} height={11} rx={2} fill={COLOR_WHITE} stroke={COLOR_NEUTRAL_20} strokeWidth={2} />
  </Badge>
);

export const SencropLogo = (props: IconProps) => (
  <Badge {...props} name="Sencrop" ground={SUN}>
    <Mast x={32} y={24} height={19} />
    <RainGauge x={32} y={12} />
  </Badge>
);

export const MetosLogo = (props: IconProps) => (
  <Badge {...props} name="METOS" ground={SKY}>
    <Mast x={32} y={12} height={31} />
    <Path d="M14 25L26 17V29L14 37Z" fill={COLOR_BLUE} stroke={COLOR_NEUTRAL_20} strokeWidth={2} {...round} />
    <Path d="M26 23L32 21M32 14H42" stroke={COLOR_NEUTRAL_20} strokeWidth={2} {...round} />
    <Circle cx={44} cy={14} r={4} fill={COLOR_MAIN} />
  </Badge>
);

// ---------------------------------------------------------------- what Sencrop sells

/** A sky over a field, with the maker's name on the ground. */
const Scene = ({ children, ...rest }: IconProps & { children: ReactNode }) => (
  <Surface width={250} height={250} viewBox="0 0 250 250" {...rest}>
    <Rect width={250} height={250} fill={SKY} />
    <Path d="M0 172C60 150 190 150 250 172V250H0Z" fill={LEAF} />
    <Path
      d="M20 196C80 178 170 178 230 196M4 216C80 196 170 196 246 216"
      stroke={COLOR_PROMO_40}
      strokeWidth={5}
      fill="none"
    />
    {children}
    <Rect x={76} y={216} width={98} height={24} rx={12} fill={COLOR_WHITE} />
    <Name x={125} y={233} fontSize={15}>
      Sencrop
    </Name>
  </Surface>
);

/** A sensor that gets as wet as the leaves around it */
export const LeafcropPicture = (props: IconProps) => (
  <Scene {...props}>
    <Path d="M125 196V84" stroke={STEEL} strokeWidth={8} {...round} />
    <Path d="M125 92C80 100 44 76 36 34C84 30 118 50 125 92Z" fill={COLOR_PROMO_40} />
    <Path d="M125 92C150 96 196 84 214 44C170 32 134 48 125 92Z" fill={COLOR_WHITE} stroke={STEEL} strokeWidth={4} />
    <Path d="M140 78L186 54M152 84L194 62M136 66L172 48" stroke={SUN} strokeWidth={4} {...round} />
    <Path d={drop(76, 96, 15) + drop(104, 112, 10) + drop(180, 92, 13)} fill={COLOR_BLUE} />
  </Scene>
);

/** One gauge for rain and one for wind */
export const PackSensorPlusPicture = (props: IconProps) => (
  <Scene {...props}>
    <Circle cx={208} cy={42} r={20} fill={SUN} />
    <Path d="M80 190V90M172 190V76" stroke={STEEL} strokeWidth={8} {...round} />
    <G transform="translate(80 56) scale(3.2)">
      <RainGauge x={0} y={0} />
    </G>
    <G transform="translate(172 70) scale(3.2)">
      <Anemometer x={0} y={0} />
    </G>
  </Scene>
);

/** A probe that measures at several depths */
export const SoilcropPicture = (props: IconProps) => (
  <Surface width={250} height={250} viewBox="0 0 250 250" {...props}>
    <Rect width={250} height={250} fill={SKY} />
    <Rect y={96} width={250} height={154} fill={SOIL} />
    <Rect y={90} width={250} height={14} fill={LEAF} />
    <Rect x={98} y={40} width={54} height={44} rx={8} fill={COLOR_WHITE} stroke={STEEL} strokeWidth={4} />
    <Path d="M125 84V202L125 206" stroke={COLOR_WHITE} strokeWidth={16} {...round} />
    <Path d="M125 128V130M125 160V162M125 192V194" stroke={COLOR_MAIN} strokeWidth={16} />
    <Path d={drop(62, 122, 11) + drop(190, 134, 13) + drop(78, 170, 14) + drop(176, 176, 10)} fill={COLOR_BLUE} />
    <Name x={125} y={68} fontSize={12}>
      Sencrop
    </Name>
  </Surface>
);

/** The forecast on a phone */
export const WeatherProPicture = (props: IconProps) => (
  <Scene {...props}>
    <Rect x={72} y={22} width={106} height={184} rx={16} fill={COLOR_WHITE} stroke={COLOR_NEUTRAL_20} strokeWidth={5} />
    <Circle cx={138} cy={66} r={18} fill={SUN} />
    <Path d="M100 100a14 14 0 0 1-1-28a20 20 0 0 1 38 4a12 12 0 0 1 0 24Z" fill="#99ABD9" />
    <Path
      d="M92 178V160M110 178V146M128 178V152M146 178V134M162 178V164"
      stroke={COLOR_BLUE}
      strokeWidth={9}
      {...round}
    />
    <Path d="M90 122H160" stroke={MINT} strokeWidth={6} {...round} />
  </Scene>
);

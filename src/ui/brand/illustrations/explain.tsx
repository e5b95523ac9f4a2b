import { Circle, G, Path, Rect } from 'react-native-svg';
import { Surface, type IconProps } from '../../icons/icon';
import { COLOR_BLACK_60, COLOR_MAIN, COLOR_PROMO_40, COLOR_WHITE } from '../../theme';
import { Field } from './land';

const LEAF = '#4CA07B';
const MINT = '#BFE8D2';
const SOIL = '#D79A6B';

const grain = (y: number) =>
  `M48 ${y}C39 ${y} 35 ${y - 4} 35 ${y - 11}C43 ${y - 11} 48 ${y - 7} 48 ${y}ZM48 ${y}C57 ${y} 61 ${y - 4} 61 ${y - 11}C53 ${y - 11} 48 ${y - 7} 48 ${y}Z`;
const EAR = `M48 21C43 16 43 11 48 6C53 11 53 16 48 21Z${[30, 40, 50].map(grain).join('')}`;

/** The crown of a row seen from its end, on its trunk */
const Row = ({ x }: { x: number }) => (
  <G>
    <Path d={`M${x} 172V128`} stroke="#A86B3F" strokeWidth={7} strokeLinecap="round" />
    <Rect x={x - 21} y={42} width={42} height={96} rx={20} fill={LEAF} />
    <Circle cx={x - 7} cy={72} r={4} fill={MINT} />
    <Circle cx={x + 8} cy={92} r={4} fill={MINT} />
    <Circle cx={x - 6} cy={114} r={4} fill={MINT} />
  </G>
);

/** What makes a leaf wall: how high the canopy is, and how far the rows stand from each other. */
export const LeafWallPicture = (props: IconProps) => (
  <Surface width={280} height={210} viewBox="0 0 280 210" {...props}>
    <Rect x={16} y={168} width={248} height={10} rx={5} fill={SOIL} />
    <Row x={92} />
    <Row x={198} />
    {/* The leaf wall: both sides of a row */}
    <Path d="M67 50V130M117 50V130M173 50V130M223 50V130" stroke={COLOR_MAIN} strokeWidth={4} strokeLinecap="round" />
    {/* Canopy height */}
    <Path d="M34 44V136M28 51L34 44L40 51M28 129L34 136L40 129" fill="none" stroke={COLOR_BLACK_60} strokeWidth={2.5} />
    <Path d="M24 42H60M24 138H60" stroke={COLOR_BLACK_60} strokeWidth={1.5} strokeDasharray={[3, 4]} />
    {/* Distance between rows */}
    <Path
      d="M94 196H196M101 190L94 196L101 202M189 190L196 196L189 202"
      fill="none"
      stroke={COLOR_BLACK_60}
      strokeWidth={2.5}
    />
    <Path d="M92 182V204M198 182V204" stroke={COLOR_BLACK_60} strokeWidth={1.5} strokeDasharray={[3, 4]} />
  </Surface>
);

/** A farm under the mountains, on its way into the app. */
export const MountainFarmPicture = (props: IconProps) => (
  <Surface width={280} height={200} viewBox="0 0 280 200" {...props}>
    <Circle cx={212} cy={44} r={18} fill="#F6CF7C" />
    <Path d="M10 136L84 40L132 102L172 62L270 136Z" fill="#99ABD9" />
    <Path d="M84 40L107 70L95 66L85 76L74 64L64 66ZM172 62L189 75L180 78L171 73L160 80L158 76Z" fill="#EEF0FF" />
    <Path d="M10 132C70 104 200 104 270 132V176a14 14 0 0 1-14 14H24a14 14 0 0 1-14-14Z" fill={MINT} />
    <Field
      plot={[
        [32, 146],
        [96, 138],
        [88, 178],
        [28, 180],
      ]}
      color={LEAF}
      rowColor={COLOR_PROMO_40}
      count={5}
    />
    <Field
      plot={[
        [196, 138],
        [250, 146],
        [254, 180],
        [204, 178],
      ]}
      color="#F6CF7C"
      rowColor="#EBB95A"
      count={5}
    />
    <Path d="M112 126H180V172H112Z" fill={COLOR_WHITE} />
    <Path
      d="M104 130L146 96L188 130"
      fill="none"
      stroke={COLOR_MAIN}
      strokeWidth={10}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path d="M118 126L146 103L174 126Z" fill={COLOR_WHITE} />
    <Path d="M134 172V146H158V172" fill={COLOR_MAIN} />
    <Circle cx={146} cy={126} r={6} fill="#99ABD9" />
  </Surface>
);

/** The mark over the screens of the Spanish farm registry: an ear of wheat on the country's colours. */
export const SpainRegistryMark = (props: IconProps) => (
  <Surface width={96} height={64} viewBox="0 0 96 64" {...props}>
    <Rect width={96} height={64} rx={12} fill="#C8332B" />
    <Rect y={16} width={96} height={32} fill="#F2C230" />
    <Path d={EAR} fill="#8A4B12" />
    <Path d="M48 58V20" stroke="#8A4B12" strokeWidth={2.5} strokeLinecap="round" />
  </Surface>
);

/** The region's castle, for a coloured ground. */
export const CastleMark = ({ color = COLOR_WHITE, ...rest }: IconProps) => (
  <Surface width={64} height={64} viewBox="0 0 64 64" {...rest}>
    <Path
      d="M6 60V24H10V29H14V24H18V29H22V12H26V17H30V12H34V17H38V12H42V29H46V24H50V29H54V24H58V60H39V49a7 7 0 0 0-14 0V60ZM29 24V33H35V24a3 3 0 0 0-6 0Z"
      fill={color}
      fillRule="evenodd"
    />
  </Surface>
);

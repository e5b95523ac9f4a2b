import { Circle, ClipPath, G, Path, Rect } from 'react-native-svg';
import { Surface, type IconProps } from '../../icons/icon';
import { COLOR_MAIN, COLOR_WHITE } from '../../theme';
import { Field, outline, type Plot, type Point } from './land';

const NAVY = '#1D2F56';
const FOREST = '#066C4B';
const LEAF = '#4CA07B';
const MINT = '#BFE8D2';
const WHEAT = '#F6CF7C';
const SOIL = '#D79A6B';
const PAPER = '#F4F6FF';
const LINE = '#DAE3FE';

const Picture = (props: IconProps) => <Surface width={700} height={600} viewBox="0 0 700 600" {...props} />;

// The corners where fields meet, row by row
const corners: Point[][] = [
  [
    [70, 30],
    [262, 44],
    [452, 20],
    [650, 40],
  ],
  [
    [60, 205],
    [250, 190],
    [468, 214],
    [640, 188],
  ],
  [
    [80, 372],
    [276, 396],
    [440, 376],
    [650, 402],
  ],
  [
    [60, 570],
    [258, 560],
    [460, 580],
    [640, 560],
  ],
];
const plot = (row: number, column: number): Plot => {
  const [a, b, c, d] = [
    corners[row][column],
    corners[row][column + 1],
    corners[row + 1][column + 1],
    corners[row + 1][column],
  ];
  const inset = 11;
  return [
    [a[0] + inset, a[1] + inset],
    [b[0] - inset, b[1] + inset],
    [c[0] - inset, c[1] - inset],
    [d[0] + inset, d[1] - inset],
  ];
};
const turned = ([a, b, c, d]: Plot): Plot => [b, c, d, a];
const chosen = plot(1, 1);

/** A farm from above, with one of its fields marked. */
export const WelcomeFieldsPicture = (props: IconProps) => (
  <Picture {...props}>
    <ClipPath id="welcome-map">
      <Rect x={90} y={50} width={520} height={500} rx={44} />
    </ClipPath>
    <G clipPath="url(#welcome-map)">
      <Rect x={90} y={50} width={520} height={500} fill={MINT} />
      <Field plot={plot(0, 0)} color={LEAF} rowColor={FOREST} count={7} isPlanted />
      <Field plot={turned(plot(0, 1))} color={WHEAT} rowColor="#EBB95A" count={9} />
      <Field plot={plot(0, 2)} color="#8FD3AE" rowColor={LEAF} count={9} />
      <Field plot={turned(plot(1, 0))} color={SOIL} rowColor="#C58453" count={8} />
      <Field plot={chosen} color="#5DB58A" rowColor={FOREST} count={9} isPlanted />
      <Field plot={turned(plot(1, 2))} color={LEAF} rowColor="#3B8B67" count={9} />
      <Field plot={plot(2, 0)} color="#8FD3AE" rowColor="#66BD91" count={9} />
      <Field plot={turned(plot(2, 1))} color={LEAF} rowColor={FOREST} count={8} isPlanted />
      <Field plot={plot(2, 2)} color={WHEAT} rowColor="#EBB95A" count={9} />
    </G>
    <Path
      d={outline(chosen)}
      fill="rgba(202, 80, 40, 0.2)"
      stroke={COLOR_WHITE}
      strokeWidth={8}
      strokeLinejoin="round"
    />
    {chosen.map(([x, y]) => (
      <Circle key={x} cx={x} cy={y} r={12} fill={COLOR_MAIN} stroke={COLOR_WHITE} strokeWidth={6} />
    ))}
    <Path
      d="M358 338C328 305 312 282 312 256a46 46 0 0 1 92 0C404 282 388 305 358 338Z"
      fill={COLOR_MAIN}
      stroke={COLOR_WHITE}
      strokeWidth={7}
    />
    <Circle cx={358} cy={256} r={17} fill={COLOR_WHITE} />
  </Picture>
);

// The days of a month's plan that have work to do, by their place in it
const planned: Record<number, string> = {
  2: LEAF,
  3: LEAF,
  8: WHEAT,
  11: COLOR_MAIN,
  12: COLOR_MAIN,
  16: LEAF,
  20: WHEAT,
};

/** A month's plan, and the tractor that sets out to do it. */
export const WelcomePlanPicture = (props: IconProps) => (
  <Picture {...props}>
    <Rect x={120} y={66} width={460} height={380} rx={36} fill={COLOR_WHITE} />
    <Path d="M120 102a36 36 0 0 1 36 -36H544a36 36 0 0 1 36 36V140H120Z" fill={NAVY} />
    <Path d="M220 42V92M480 42V92" stroke={WHEAT} strokeWidth={16} strokeLinecap="round" />
    {Array.from({ length: 21 }, (_, day) => (
      <Rect
        key={day}
        x={150 + (day % 7) * 58}
        y={168 + Math.floor(day / 7) * 58}
        width={44}
        height={44}
        rx={12}
        fill={planned[day] ?? '#EEF0FF'}
      />
    ))}
    <Path d="M40 540C180 486 520 486 660 540V560a20 20 0 0 1-20 20H60a20 20 0 0 1-20-20Z" fill={SOIL} />
    <Path
      d="M130 578C150 552 176 532 206 518M256 578C266 552 280 530 296 510M444 578C434 552 420 530 404 510M570 578C550 552 524 532 494 518M350 578V508"
      fill="none"
      stroke="#C58453"
      strokeWidth={8}
      strokeLinecap="round"
    />
    <Path d="M500 330V276" stroke={NAVY} strokeWidth={14} strokeLinecap="round" />
    <Path d="M296 236H420L448 338H540a22 22 0 0 1 22 22V440H290V236Z" fill={COLOR_MAIN} />
    <Path d="M318 258H402L424 338H318Z" fill={MINT} />
    <Path d="M272 232H434" stroke={NAVY} strokeWidth={16} strokeLinecap="round" />
    <Path d="M476 374H536M476 398H536" stroke="#A63D1B" strokeWidth={8} strokeLinecap="round" />
    <Wheel x={312} y={436} r={82} />
    <Wheel x={518} y={466} r={52} />
  </Picture>
);

const Wheel = ({ x, y, r }: { x: number; y: number; r: number }) => (
  <G>
    <Circle cx={x} cy={y} r={r} fill={NAVY} />
    <Circle cx={x} cy={y} r={r - 7} fill="none" stroke="#40527B" strokeWidth={8} strokeDasharray={[10, 14]} />
    <Circle cx={x} cy={y} r={r * 0.5} fill={WHEAT} />
    <Circle cx={x} cy={y} r={r * 0.17} fill={NAVY} />
  </G>
);

/** Records in one pile, checked and ready. */
export const WelcomeRecordsPicture = (props: IconProps) => (
  <Picture {...props}>
    <Rect x={170} y={70} width={340} height={440} rx={32} fill={LEAF} transform="rotate(-9 340 290)" />
    <Rect x={190} y={66} width={340} height={440} rx={32} fill={MINT} transform="rotate(6 360 286)" />
    <Rect x={180} y={70} width={340} height={450} rx={32} fill={COLOR_WHITE} />
    <Circle cx={236} cy={130} r={28} fill={MINT} />
    <Path
      d="M222 146C214 124 228 112 254 112C254 138 242 152 222 146ZM216 152L238 128"
      fill={FOREST}
      stroke={FOREST}
      strokeWidth={4}
      strokeLinecap="round"
    />
    <Path d="M284 120H440M284 142H380" stroke={LINE} strokeWidth={13} strokeLinecap="round" />
    <Rect x={212} y={186} width={276} height={150} rx={18} fill={PAPER} />
    {[46, 74, 60, 104, 86].map((height, index) => (
      <Rect
        key={height}
        x={234 + index * 49}
        y={320 - height}
        width={32}
        height={height}
        rx={8}
        fill={[LEAF, WHEAT, LEAF, COLOR_MAIN, LEAF][index]}
      />
    ))}
    {[372, 416, 460].map((y) => (
      <G key={y}>
        <Path
          d={`M216 ${y}L225 ${y + 9}L242 ${y - 10}`}
          stroke={LEAF}
          strokeWidth={9}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
        <Path d={`M268 ${y}H${y === 416 ? 452 : 410}`} stroke={LINE} strokeWidth={13} strokeLinecap="round" />
      </G>
    ))}
    <Circle cx={520} cy={462} r={72} fill={COLOR_MAIN} stroke={COLOR_WHITE} strokeWidth={12} />
    <Path
      d="M488 464L511 487L553 440"
      fill="none"
      stroke={COLOR_WHITE}
      strokeWidth={17}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Picture>
);

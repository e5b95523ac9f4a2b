import Svg, { Circle, Path } from 'react-native-svg';
import { COLOR_MAIN, COLOR_MAIN_12, COLOR_WHITE } from '@/ui/theme';

/** A letter on its way, with the mark that it was checked. */
export const EmailIllustration = () => (
  <Svg width={160} height={128} viewBox="0 0 160 128">
    <Circle cx={80} cy={64} r={62} fill={COLOR_MAIN_12} />
    <Path
      d="M36 42a6 6 0 0 1 6-6h76a6 6 0 0 1 6 6v50a6 6 0 0 1-6 6H42a6 6 0 0 1-6-6Z"
      fill={COLOR_WHITE}
      stroke={COLOR_MAIN}
      strokeWidth={3}
    />
    <Path d="M38 40 76 70a6.5 6.5 0 0 0 8 0L122 40" fill="none" stroke={COLOR_MAIN} strokeWidth={3} />
    <Circle cx={122} cy={94} r={15} fill={COLOR_MAIN} stroke={COLOR_WHITE} strokeWidth={3} />
    <Path d="m115 94 5 5 9-10" fill="none" stroke={COLOR_WHITE} strokeWidth={3} strokeLinecap="round" />
  </Svg>
);

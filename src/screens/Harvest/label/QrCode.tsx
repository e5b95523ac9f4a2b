import encodeQR from 'qr';
import { Path } from 'react-native-svg';
import { Surface, type IconProps } from '@/ui/icons/icon';
import { COLOR_BLACK, COLOR_WHITE } from '@/ui/theme';

type QrCodeProps = Omit<IconProps, 'width' | 'height'> & { text: string; size: number };

/** A text as a square that phones read */
export function QrCode({ text, size, ...rest }: QrCodeProps) {
  const rows = encodeQR(text, 'raw');
  const squares = rows.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')));
  return (
    <Surface width={size} height={size} viewBox={`0 0 ${rows.length} ${rows.length}`} {...rest}>
      <Path d={`M0 0h${rows.length}v${rows.length}h-${rows.length}z`} fill={COLOR_WHITE} />
      <Path d={squares.join('')} fill={COLOR_BLACK} />
    </Surface>
  );
}

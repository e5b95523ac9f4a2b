import type { ProfitMonth } from '@/farm/fieldEconomics/profit';
import { separateNumber } from '@/lib/numbers';
import { createXBandScale, createYScale } from '@/ui/charts/scales';

export const SERIES = ['revenue', 'cost', 'profit'] as const;
export type Series = (typeof SERIES)[number];
export type Visible = Record<Series, boolean>;

export const COLORS: Record<Series, string> = { revenue: '#007dee', cost: '#fb7500', profit: '#6349d6' };

/** On a screen of its own that is held upright */
export const PROFITABILITY_CHART_HEIGHT = 450;

/** As high as the tallest and as low as the lowest of what is shown, with some air. Around nothing, the marks are tenths apart. */
export function getProfitScales(
  months: readonly ProfitMonth[],
  visible: Visible,
  { width, height }: { width: number; height: number },
) {
  const shown = months.flatMap(({ revenue, cost, profit }) => [
    ...(visible.revenue ? [revenue] : []),
    ...(visible.cost ? [-cost] : []),
    ...(visible.profit ? [profit] : []),
  ]);
  const [low, high] = [Math.min(0, ...shown), Math.max(0, ...shown)];
  const x = createXBandScale(
    months.map(({ month }) => month),
    width,
  );
  const y = createYScale(low + low / 7 - 0.5, high + high / 7 + 0.5, height, 0);
  return { y, getX: (month: string) => x(month)! + x.bandwidth() / 2, step: x.bandwidth() };
}

const SIZES = [
  [1_000_000, 'kk'],
  [1000, 'k'],
] as const;

/** "1.5k", "-2kk" */
export function writeTick(value: number): string {
  const [size, mark] = SIZES.find(([one]) => Math.abs(value) >= one) ?? [1, ''];
  return separateNumber(value / size, 1) + mark;
}

/** The Profit tab's chart takes what the sheet leaves, and never becomes unreadable. */
export function calcProfitChartHeight({
  screenHeight,
  safeTop,
  isFull,
  hasData,
  alertCount,
}: {
  screenHeight: number;
  safeTop: number;
  isFull: boolean;
  hasData: boolean;
  alertCount: number;
}): number {
  const available = isFull ? screenHeight - safeTop - 235 : screenHeight * 0.65 - 167;
  return Math.max(150, Math.floor(available - 64 - (hasData ? 118 : 0) - alertCount * 56));
}

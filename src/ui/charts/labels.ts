import { GROUPED_BAR_CHART_SYMBOL_MAP, type SymbolWidths } from '../textWidths';

export { GROUPED_BAR_CHART_SYMBOL_MAP };

/** Pixels after every character of a chart's label. */
export const LETTER_SPACING = 0.7;

const CUT_MARK = '...';

const COMMON_WIDTH = GROUPED_BAR_CHART_SYMBOL_MAP.n;

/** Letters without a width of their own, as Vietnamese has them, count as a common one: else labels lie over one another. */
export const getLabelWidth = (label: string): number =>
  [...label].reduce(
    (sum, character) => sum + (GROUPED_BAR_CHART_SYMBOL_MAP[character] ?? COMMON_WIDTH) + LETTER_SPACING,
    0,
  );

/** The text itself, or as much of it as fits before "...". */
export function textEllipsis(text: string, maxWidth: number, widths: SymbolWidths, spacing = 1): string {
  const widthOf = (character: string) => widths[character] ?? 0;
  const kept: string[] = [];
  let used = 0;
  for (const character of text) {
    if (used + widthOf(character) < maxWidth) {
      kept.push(character);
      used += widthOf(character) + spacing;
      continue;
    }
    while (used + widthOf(CUT_MARK) > maxWidth && kept.length > 0) used -= widthOf(kept.pop()!) + spacing;
    return kept.join('') + CUT_MARK;
  }
  return text;
}

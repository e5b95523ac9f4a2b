import type { Cell, Report } from './table';

/** A day or time as people of the farm write it */
function writeTime(at: string, isMonthFirst: boolean): string {
  const [year, month, day] = at.slice(0, 10).split('-');
  const date = isMonthFirst ? `${month}/${day}/${year}` : `${day}.${month}.${year}`;
  return `${date}${at.slice(10)}`;
}

/** Three decimals are what a scale tells; a dose of less than that shows its first digits. */
export const roundAmount = (value: number): number =>
  Number(Math.abs(value) >= 0.1 ? value.toFixed(3) : value.toPrecision(3));

export function writeNumber(value: number, decimalMark: string, isMoney = false): string {
  const [whole, decimals] = (isMoney ? value.toFixed(2) : String(roundAmount(value))).split('.');
  const grouped = whole.replace(/\d(?=(\d{3})+$)/g, '$&\u00a0');
  return decimals ? `${grouped}${decimalMark}${decimals}` : grouped;
}

type Style = Pick<Report, 'isMonthFirst' | 'decimalMark' | 'unitNames'>;

/** "kg/ha" in the letters of the reader */
export const writeUnit = (unit: string, names: Report['unitNames']): string =>
  unit.replace(/[a-z]+/g, (symbol) => names[symbol] ?? symbol);

export function writeCell(cell: Cell, { isMonthFirst, decimalMark, unitNames }: Style): string {
  if (!cell) return '';
  if (typeof cell === 'string') return cell;
  if ('at' in cell) return writeTime(cell.at, isMonthFirst);
  return [cell.label, writeNumber(cell.amount, decimalMark, cell.isMoney), writeUnit(cell.unit ?? '', unitNames)]
    .filter(Boolean)
    .join('\u00a0');
}

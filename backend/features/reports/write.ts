import type { Cell } from './table';

/** A day or time as people of the farm write it */
function writeTime(at: string, isMonthFirst: boolean): string {
  const [year, month, day] = at.slice(0, 10).split('-');
  const date = isMonthFirst ? `${month}/${day}/${year}` : `${day}.${month}.${year}`;
  return `${date}${at.slice(10)}`;
}

/** Three decimals are what a scale tells; a dose of less than that shows its first digits. */
function writeNumber(value: number): string {
  const rounded = Math.abs(value) >= 0.1 ? value.toFixed(3) : value.toPrecision(3);
  const [whole, decimals] = String(Number(rounded)).split('.');
  const grouped = whole.replace(/\d(?=(\d{3})+$)/g, '$&\u00a0');
  return decimals ? `${grouped}.${decimals}` : grouped;
}

export function writeCell(cell: Cell, isMonthFirst: boolean): string {
  if (!cell) return '';
  if (typeof cell === 'string') return cell;
  if ('at' in cell) return writeTime(cell.at, isMonthFirst);
  return [cell.label, writeNumber(cell.amount), cell.unit].filter(Boolean).join('\u00a0');
}

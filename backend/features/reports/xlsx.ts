import writeExcelFile, { type Cell as SheetCell } from 'write-excel-file/node';
import type { Cell, Report, Table } from './table';
import { roundAmount, writeUnit } from './write';

/** Wide enough for most of what stands in them, in characters */
const WIDTH = 18;

/**
 * A sheet with more than 32,767 characters in one cell is taken for a broken file: the names of two thousand fields go on in
 * the rows below.
 */
const splitList = (cell: Cell): Cell[] => (typeof cell === 'string' ? cell.match(/.{1,32000}.*?(?:, |$)/gs)! : [cell]);

/** Numbers stay numbers, with their unit as the format: they can be added up. */
function toSheet(cell: Cell, { isMonthFirst, unitNames }: Report): SheetCell {
  if (!cell) return null;
  if (typeof cell === 'string') return { value: cell, type: String };
  if ('amount' in cell) {
    const unit = writeUnit(cell.unit ?? '', unitNames).replaceAll('"', '');
    const format = unit ? `${cell.isMoney ? '0.00' : 'General'}" ${unit}"` : undefined;
    return { value: roundAmount(cell.amount), type: Number, format };
  }
  const [day, time] = cell.at.split(' ');
  const format = (isMonthFirst ? 'mm/dd/yyyy' : 'dd.mm.yyyy') + (time ? ' hh:mm' : '');
  return { value: new Date(`${day}T${time ?? '00:00'}Z`), type: Date, format }; // a sheet knows no time zones
}

export async function writeXlsx(report: Report): Promise<Uint8Array> {
  const { title, head, tables, nothing } = report;
  const bold = (value: string): SheetCell => ({ value, type: String, fontWeight: 'bold', wrap: true });
  const write = (cell: Cell) => toSheet(cell, report);
  const writeTable = ({ columns, rows }: Table): SheetCell[][] => [
    [],
    columns.flatMap(({ titles }) => titles.map(bold)),
    ...rows.map((row) => row.flat().map(write)),
  ];
  const filled = tables.filter(({ rows }) => rows.length);
  const sheet: SheetCell[][] = [
    [bold(title)],
    ...head
      .filter(([, value]) => value)
      .flatMap(([label, value]) =>
        splitList(value).map((part, index) => [index === 0 ? bold(label) : null, write(part)]),
      ),
    ...(filled.length ? filled.flatMap(writeTable) : [[], [write(nothing)]]),
  ];
  const columnCount = Math.max(...sheet.map(({ length }) => length));
  const columns = Array.from({ length: columnCount }, () => ({ width: WIDTH }));
  return writeExcelFile(sheet, { columns, sheet: title.slice(0, 31) }).toBuffer();
}

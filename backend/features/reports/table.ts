/** What stands in a report: a text, an amount with its unit, or the farm's day ("2024-05-06") or time ("2024-05-06 07:08"). */
export type Cell =
  string | null | undefined | { amount: number; unit?: string; label?: string; isMoney?: boolean } | { at: string };

/** What belongs together: one column in a PDF, where its parts stand below each other, and one for each part in an XLSX. */
export interface Column<Line> {
  /** Compared with the others */
  width: number;
  parts: [title: string, read: (line: Line) => Cell][];
}

export interface Table {
  columns: { width: number; titles: string[] }[];
  /** By row and column, the parts */
  rows: Cell[][][];
}

export interface Report {
  title: string;
  /** What the report is about, such as farm and period */
  head: [title: string, value: Cell][];
  tables: Table[];
  /** Said where no table has a row */
  nothing: string;
  /** "Page", for the foot */
  page: string;
  /** "03/04" is April in most of the world, and March where people measure in acres. */
  isMonthFirst: boolean;
  /** To most of Europe "4.729 kg" are more than four tons. */
  decimalMark: string;
  /** What the reader calls units, by what everybody else does */
  unitNames: Record<string, string>;
}

export const tableOf = <Line>(lines: Line[], columns: Column<Line>[]): Table => ({
  columns: columns.map(({ width, parts }) => ({ width, titles: parts.map(([title]) => title) })),
  rows: lines.map((line) => columns.map(({ parts }) => parts.map(([, read]) => read(line)))),
});

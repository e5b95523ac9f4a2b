import { readFileSync } from 'node:fs';
import PDFDocument from 'pdfkit';
import { fontOf, SCRIPTS, splitByScript } from './scripts';
import type { Report, Table } from './table';
import { writeCell } from './write';

const [REGULAR, BOLD] = ['regular', 'bold'].map((name) =>
  readFileSync(new URL(`../../../assets/fonts/${name}.ttf`, import.meta.url)),
);

/** A4 on its side, in points */
const PAGE = { width: 841.89, height: 595.28 };
const MARGIN = 32;
const FOOT = 20;
const WIDTH = PAGE.width - 2 * MARGIN;
const BOTTOM = PAGE.height - MARGIN - FOOT;

const TITLE = 16;
const SIZE = 7.5;
const LINE = 9.6;
const PADDING = 3;
/** From the top of a line to the foot of its letters, of their size: letters of all fonts stand on one line. */
const ASCENT = 0.987;
const GREY = '#6f625d';
const RULE = '#ddd0ca';

type Document = InstanceType<typeof PDFDocument>;
type Font = 'regular' | 'bold';

type Pen = ReturnType<typeof makePen>;

/** Texts may hold letters that the app's own font lacks. */
function makePen(document: Document) {
  document.registerFont('regular', REGULAR).registerFont('bold', BOLD);
  for (const script of SCRIPTS) document.registerFont(script, fontOf(script)); // read once it is needed

  /** Tells how wide a text is, and draws its parts where they begin. */
  function layOut(text: string, font: Font, size: number, draw?: (part: string, left: number, style: object) => void) {
    let width = 0;
    for (const { text: part, script } of splitByScript(text)) {
      document.font(script ?? font).fontSize(size);
      const style = script ? { features: [] } : {}; // else it lays out word by word, and Arabic names are turned round
      draw?.(part, width, style);
      width += document.widthOfString(part, style);
    }
    return width;
  }
  return {
    measure: (text: string, font: Font = 'regular', size = SIZE) => layOut(text, font, size),
    write(text: string, left: number, top: number, font: Font = 'regular', size = SIZE) {
      const line = { lineBreak: false, baseline: 'alphabetic' } as const;
      layOut(text, font, size, (part, x, style) =>
        document.text(part, left + x, top + ASCENT * size, { ...line, ...style }),
      );
    },
  };
}

const graphemes = new Intl.Segmenter();

/** Breaks texts into lines. A report says the same things thousands of times: each word is measured once. */
function makeBreaker({ measure }: Pen) {
  const widths = new Map<string, number>();
  const broken = new Map<string, string[]>();
  const widthOf = (text: string, font: Font): number => {
    const key = font + text;
    if (!widths.has(key)) widths.set(key, measure(text, font));
    return widths.get(key)!;
  };

  /** A word that is longer than its column goes on in the next line. */
  function splitWord(word: string, font: Font, width: number): string[] {
    const parts = [''];
    for (const { segment: letter } of graphemes.segment(word)) {
      if (parts.at(-1) && widthOf(parts.at(-1) + letter, font) > width) parts.push('');
      parts.push(parts.pop() + letter);
    }
    return parts;
  }

  return function breakText(text: string, font: Font, width: number): string[] {
    const key = `${font}${width}|${text}`;
    const held = broken.get(key);
    if (held) return held;
    const lines: string[] = [];
    for (const paragraph of text.split('\n')) {
      let line = '';
      const words = paragraph.split(' ').flatMap((word) => {
        return widthOf(word, font) > width ? splitWord(word, font, width) : word;
      });
      for (const word of words) {
        const longer = line ? `${line} ${word}` : word;
        if (line && widthOf(longer, font) > width) {
          lines.push(line);
          line = word;
        } else line = longer;
      }
      lines.push(line);
    }
    broken.set(key, lines);
    return lines;
  };
}

/** Something of the report that stays on one page */
interface Block {
  height: number;
  draw: (top: number) => void;
  /** The table that it is a row of: its headings stand on each page. */
  heading?: Block;
}

export async function writePdf(report: Report): Promise<Uint8Array> {
  const document = new PDFDocument({
    size: [PAGE.width, PAGE.height],
    margin: 0,
    autoFirstPage: false,
    info: { Title: report.title, Author: String(report.head[0][1]) },
  });
  const parts: Uint8Array[] = [];
  document.on('data', (part: Uint8Array) => parts.push(part));
  const written = new Promise<void>((resolve) => document.on('end', () => resolve()));

  const pen = makePen(document);
  const { write } = pen;
  const breakText = makeBreaker(pen);
  const writeLines = (lines: string[], left: number, top: number, font?: Font) => {
    for (const [index, line] of lines.entries()) if (line) write(line, left, top + index * LINE, font);
  };

  function makeHead(): Block[] {
    const title: Block = { height: TITLE * 1.7, draw: (top) => write(report.title, MARGIN, top, 'bold', TITLE) };
    const known = report.head.filter(([, value]) => value);
    const labelWidth = 130;
    // Each line is a block: the names of a thousand fields go on on the next page.
    const lines = known.flatMap(([label, value]): Block[] => {
      const texts = breakText(writeCell(value, report), 'regular', WIDTH - labelWidth);
      return texts.map((text, index) => ({
        height: index === texts.length - 1 ? LINE + 2 : LINE,
        draw(top) {
          document.fillColor(GREY);
          if (index === 0) write(label, MARGIN, top);
          document.fillColor('black');
          write(text, MARGIN + labelWidth, top);
        },
      }));
    });
    return [title, ...lines, { height: 12, draw: () => {} }];
  }

  function makeRows({ columns, rows }: Table): Block[] {
    const whole = columns.reduce((sum, { width }) => sum + width, 0);
    const widths = columns.map(({ width }) => (width / whole) * WIDTH);
    const lefts = widths.map((_, index) => MARGIN + widths.slice(0, index).reduce((sum, width) => sum + width, 0));
    const makeRow = (cells: string[], font: Font): Block => {
      const lines = cells.map((cell, index) => breakText(cell, font, widths[index] - 2 * PADDING));
      const height = Math.max(...lines.map(({ length }) => length)) * LINE + 2 * PADDING;
      return {
        height,
        draw(top) {
          for (const [index, left] of lefts.entries()) writeLines(lines[index], left + PADDING, top + PADDING, font);
          const bottom = top + height;
          document
            .moveTo(MARGIN, bottom)
            .lineTo(MARGIN + WIDTH, bottom)
            .lineWidth(0.5)
            .stroke(RULE);
        },
      };
    };
    const heading = makeRow(
      columns.map(({ titles }) => titles.join('\n')),
      'bold',
    );
    return rows.map((row) => {
      // What is blank in the middle keeps its line: the others stand in the order of their headings.
      const cells = row.map((cell) =>
        cell
          .map((part) => writeCell(part, report))
          .join('\n')
          .trimEnd(),
      );
      return { ...makeRow(cells, 'regular'), heading };
    });
  }

  const tables = report.tables.filter(({ rows }) => rows.length).map(makeRows);
  const nothing: Block = { height: LINE, draw: (top) => write(report.nothing, MARGIN, top) };
  const pages = paginate([...makeHead(), ...(tables.length ? tables.flat() : [nothing])]);
  for (const [index, page] of pages.entries()) {
    document.addPage();
    for (const { block, top } of page) block.draw(top);
    document.fillColor(GREY);
    write(`${report.title} · ${report.head[0][1]}`, MARGIN, PAGE.height - MARGIN - LINE);
    const number = `${report.page} ${index + 1} / ${pages.length}`;
    write(number, MARGIN + WIDTH - pen.measure(number), PAGE.height - MARGIN - LINE);
    document.fillColor('black');
  }
  document.end();
  await written;
  return Buffer.concat(parts);
}

/** Lays blocks below each other. The headings of a table stand above its first row, and on top of each further page. */
function paginate(blocks: Block[]): { block: Block; top: number }[][] {
  const pages: { block: Block; top: number }[][] = [[]];
  let top = MARGIN;
  let heading: Block | undefined;
  const place = (block: Block) => {
    pages.at(-1)!.push({ block, top });
    top += block.height;
  };
  for (const block of blocks) {
    const isNewTable = block.heading && block.heading !== heading;
    const needed = block.height + (isNewTable ? block.heading!.height + 2 * LINE : 0);
    const isFull = top + needed > BOTTOM && pages.at(-1)!.length > 0;
    if (isFull) {
      pages.push([]);
      top = MARGIN;
    } else if (isNewTable && heading) top += 2 * LINE;
    if (block.heading && (isFull || isNewTable)) place(block.heading);
    heading = block.heading;
    place(block);
  }
  return pages;
}

import type { PrintedPage } from '.';

/** Pixels a point: sharp on paper, and a code that any phone reads */
const SCALE = 4;

/** Each word where the browser has put it: only the browser knows how lines break. */
function drawText(context: CanvasRenderingContext2D, node: Text): void {
  const { font } = getComputedStyle(node.parentElement!);
  // Not in the colour that the browser tells: where it darkens pages, that is white.
  Object.assign(context, { font, fillStyle: 'black', textBaseline: 'middle' });
  const range = node.ownerDocument.createRange();
  for (const { index, 0: word } of node.data.matchAll(/\S+/gu)) {
    let start = index;
    while (start < index + word.length) {
      // A word that is longer than its line is broken within.
      let end = index + word.length;
      do {
        range.setStart(node, start);
        range.setEnd(node, end);
      } while (range.getClientRects().length > 1 && --end > start + 1);
      const { x, y, height } = range.getBoundingClientRect();
      context.fillText(node.data.slice(start, end), x, y + height / 2);
      start = end;
    }
  }
}

function drawElement(context: CanvasRenderingContext2D, element: Element): void {
  const { x, y, width, height, bottom } = element.getBoundingClientRect();
  if (element.tagName === 'IMG') context.drawImage(element as HTMLImageElement, x, y, width, height);
  const { borderBottomWidth, borderBottomColor } = getComputedStyle(element);
  context.fillStyle = borderBottomColor;
  const line = parseFloat(borderBottomWidth);
  if (line) context.fillRect(x, bottom - line, width, line);
}

/**
 * Paints an opened page: its texts, pictures and lines. Browsers make no PDF by themselves, and let no page be painted
 * as a whole.
 */
export function drawPage(page: Document, { width, height }: PrintedPage): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = width * SCALE;
  canvas.height = height * SCALE;
  const context = canvas.getContext('2d')!;
  context.scale(SCALE, SCALE);
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  const nodes = page.createTreeWalker(page.body, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT);
  while (nodes.nextNode()) {
    const node = nodes.currentNode;
    if (node.parentElement?.tagName === 'STYLE') continue;
    if (node.nodeType === Node.TEXT_NODE) drawText(context, node as Text);
    else drawElement(context, node as Element);
  }
  return canvas;
}

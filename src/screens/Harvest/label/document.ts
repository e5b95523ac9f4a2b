import { device } from '@/platform/device';
import type { LabelRow } from './info';

export const HARVEST_ITEM_WIDTH = 259;
export const HARVEST_ITEM_HEIGHT = 518;
/** On each side of the code, and above it */
export const QR_CODE_PADDING = 20;

const SPECIAL = /[&<>"']/g;
const escape = (text: string) => text.replace(SPECIAL, (character) => `&#${character.charCodeAt(0)};`);

/** An iPhone's page is the label itself; others may lay it on a larger sheet. */
const SIZE =
  device.system === 'ios'
    ? 'width: 100%; height: 100%'
    : `width: ${HARVEST_ITEM_WIDTH}px; height: ${HARVEST_ITEM_HEIGHT}px`;

/** The code gives way to the names of many fields: what stands below them must still be on the label. */
const STYLE = `
  html, body { height: 100% }
  body { display: flex; margin: 0; padding: 0; text-align: center }
  .label { ${SIZE}; box-sizing: border-box; display: flex; flex-direction: column; padding: 22px; font-family: Lato, sans-serif }
  .code { flex: 0 1 201px; min-height: 90px; margin: 10px 7px 7px }
  .code img { display: block; height: 100%; margin: 0 auto; aspect-ratio: 1 }
  .rows { flex: 1 0 auto; margin-top: 16px; text-align: left }
  .row { display: flex; align-items: center; justify-content: space-between; padding: 10px 0 }
  .row:not(:last-child) { border-bottom: 1px solid rgba(197, 199, 201, 1) }
  .key { font-size: 12px; line-height: 16px }
  .value { margin-left: 8px; font-size: 16px; line-height: 20px; text-align: right; overflow-wrap: anywhere }
  .bold { font-weight: bold }
  .logo { margin-top: auto; text-align: right }
  .logo img { width: 40% }
`;

type LabelDocument = { rows: readonly LabelRow[]; qrBase64: string; logoBase64: string };

/** The label as one page to be printed. The pictures are PNG. */
export function generateHtml({ rows, qrBase64, logoBase64 }: LabelDocument): string {
  const lines = rows.map(
    ({ key, value, isBold }) =>
      `<div class="row"><div class="key">${escape(key)}</div><div class="value${isBold ? ' bold' : ''}">${escape(value)}</div></div>`,
  );
  const picture = (base64: string) => `<img src="data:image/png;base64,${base64}">`;
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=1, user-scalable=no">
<style>${STYLE}</style>
</head>
<body>
<div class="label">
<div class="code">${picture(qrBase64)}</div>
<div class="rows">${lines.join('')}</div>
<div class="logo">${picture(logoBase64)}</div>
</div>
</body>
</html>`;
}

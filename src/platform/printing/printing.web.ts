import type { PrintedPage, Printing } from '.';
import { drawPage } from './drawPage';
import { makePdfOfPicture } from './pdf';

let frame: HTMLIFrameElement | undefined;

/** Opens the page out of sight. It stays there until the next one: Safari prints it after the call has ended. */
async function openPage({ html, width, height }: PrintedPage): Promise<Window> {
  frame?.remove();
  frame = document.createElement('iframe');
  frame.setAttribute('aria-hidden', 'true');
  frame.style.cssText = `position: fixed; left: -10000px; border: 0; width: ${width}px; height: ${height}px`;
  // With a contrast theme, the page would tell no fonts.
  frame.srcdoc = `${html}<style>:root { forced-color-adjust: none } @page { size: ${width}px ${height}px; margin: 0 }</style>`;
  const loaded = new Promise((resolve) => frame!.addEventListener('load', resolve));
  document.body.append(frame);
  await loaded;
  await Promise.all([...frame.contentDocument!.images].map((image) => image.decode()));
  return frame.contentWindow!;
}

export const printing: Printing = {
  async print(page) {
    (await openPage(page)).print();
  },
  async makePdf(page) {
    const { document: opened } = await openPage(page);
    return makePdfOfPicture(drawPage(opened, page), page);
  },
};

/** One page as HTML, and its size in points */
export type PrintedPage = { html: string; width: number; height: number };

export type Printing = {
  /** Opens the system's print dialog. It may fail when the user cancels it. */
  print: (page: PrintedPage) => Promise<void>;
  /** The content of the PDF file, in Base64 */
  makePdf: (page: PrintedPage) => Promise<string>;
};
export { printing } from './printing';

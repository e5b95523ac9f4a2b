import { ACTION_BUTTON_SYMBOL_MAP, DROPDOWN_ITEM_SYMBOL_MAP, getTextWidth } from '../textWidths';
import { ACTION_BUTTON_HORIZONTAL_PADDING, BASE_HEADER_PADDING_RIGHT } from './constants';

/**
 * The width of both sides of a header, so that its title stands in the middle of the screen; none for the ordinary
 * shares. The text of an action button is added up, not measured: the header is right from the first drawing.
 */
export function getSideWidth(
  actionText: string | undefined,
  sideSize: number | undefined,
  windowWidth: number,
): number | undefined {
  const width =
    actionText === undefined
      ? sideSize
      : getTextWidth(actionText, ACTION_BUTTON_SYMBOL_MAP) +
        2 * ACTION_BUTTON_HORIZONTAL_PADDING +
        3 * BASE_HEADER_PADDING_RIGHT;
  return width ? Math.min(width, Math.floor(windowWidth / 3)) : undefined;
}

/** Names of jobs and farms have hyphens and the like, too: without their width a title was cut at its end. */
const TITLE_SYMBOL_MAP = {
  ...DROPDOWN_ITEM_SYMBOL_MAP,
  '-': 6,
  '•': 9.3,
  '(': 4.3,
  ')': 4.3,
  '.': 3.8,
  ',': 3.7,
  '&': 11.4,
  ':': 3.7,
  '–': 8.9,
  '’': 3.7,
  ы: 11.5,
  đ: 8.9,
  ł: 4,
};
/** An accent takes no room of its own. */
const withoutAccents = (text: string) => text.normalize('NFD');
/** The size at which it was measured. */
const MEASURED_SIZE = 16;
const SMALLEST_TITLE = 16;

export const getTitleWidth = (title: string, size: number): number =>
  (getTextWidth(withoutAccents(title), TITLE_SYMBOL_MAP) * size) / MEASURED_SIZE;

/** A long title gets a little smaller before it takes a second line. Phones can do that by themselves, browsers can't. */
export function getTitleSize(title: string, size: number, room: number): number {
  const width = getTitleWidth(title, size);
  return width > room ? Math.max(SMALLEST_TITLE, Math.floor((size * room) / width)) : size;
}

type TitleRoom = {
  /** Of the header */
  width: number;
  /** Of both sides, while the title stands in the middle of the screen; none for the ordinary shares */
  sideWidth: number | undefined;
  /** What the buttons at both ends take in truth */
  leftWidth: number;
  rightWidth: number;
};

/** Whether two lines hold a title. Its letters are bold: a little wider than those that were measured. */
function fits(title: string, room: number): boolean {
  const measure = (text: string) => getTitleWidth(text, SMALLEST_TITLE) * 1.06;
  const lines = title.split(' ').reduce<string[]>((done, word) => {
    const longer = `${done.at(-1)} ${word}`;
    return done.length && measure(longer) <= room ? [...done.slice(0, -1), longer] : [...done, word];
  }, []);
  return lines.length <= 2 && lines.every((line) => measure(line) <= room);
}

/**
 * A title stands in the middle of the screen. Where the button at its right would lie over it, it stands between the
 * buttons, and where even that is too narrow, on a line of its own.
 */
export function placeTitle(title: string, { width, sideWidth, leftWidth, rightWidth }: TitleRoom) {
  const middle = sideWidth ? width - 2 * sideWidth : (width * 3) / 5;
  const isInMiddle =
    sideWidth && rightWidth > sideWidth
      ? getTitleWidth(title, SMALLEST_TITLE) <= width - 2 * rightWidth
      : fits(title, middle);
  if (isInMiddle) return { place: 'middle', room: middle };
  const between = width - leftWidth - rightWidth;
  return fits(title, between) ? { place: 'between', room: between } : { place: 'below', room: width };
}

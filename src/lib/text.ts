/** Characters of a name, a number on a label or whatever else is written in one line. More would fill a whole list. */
export const LONGEST_LINE = 255;

export const firstLetterToUpperCase = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** "ana maria lopez" becomes "AM": shown in place of a company's logo. */
export const getInitialsFromString = (text: string): string =>
  text
    .split(' ')
    .filter(Boolean)
    .slice(0, 2)
    .map((word) => word.charAt(0).toUpperCase())
    .join('');

/** Whether somebody could get a mail there. Phones put a blank behind what they propose. */
export const isEmail = (text: string): boolean => /^[^\s@]+@[^\s@]+$/.test(text.trim());

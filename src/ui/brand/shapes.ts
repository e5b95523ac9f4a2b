/**
 * The emblem in a square of 24: a seedling of two leaves over a furrow, which is also a T.
 */
export const EMBLEM =
  'M10.9 13.2C5.2 13.2 1.6 9.6 1.4 3.2C7.4 3.2 10.9 6.9 10.9 13.2ZM13.1 13.2C18.8 13.2 22.4 9.6 22.6 3.2C16.6 3.2 13.1 6.9 13.1 13.2ZM10.9 14.6H13.1V18.1C16.4 18.3 19.4 19.3 21.6 21.4H2.4C4.6 19.3 7.6 18.3 10.9 18.1Z';

/** The name in letters of one line, on a base line at 16 and 68 wide: stroke it 3 wide with round ends. */
export const WORDMARK =
  'M1.5 2H12.5M7 2V16M17 7.5V16M22 1.5V16M27 1.5V16M31.5 11.5a4.75 4.75 0 1 0 9.5 0a4.75 4.75 0 1 0 -9.5 0M46 16V7M46 11.5a4.5 4.5 0 0 1 4.5 -4.5M54 11.5a4.75 4.75 0 1 0 9.5 0a4.75 4.75 0 1 0 -9.5 0M63.5 7V16M17 2.5V2.51';

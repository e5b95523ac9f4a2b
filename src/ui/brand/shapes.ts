/** The emblem, in a square of 24: a seedling that is also a "t". */
export const EMBLEM =
  'M10.2 12.9C4.7 12.6 1.7 9.5 1.4 3.9C6.8 4.1 10.6 6.5 11.6 10.9C12.4 5.1 16.3 1.7 22.6 1.4C22.4 8.2 19 12.4 13.2 12.9V17C13.2 18.8 14.2 19.7 16 19.7C17.2 19.7 18.1 19.4 19 18.8A1.5 1.5 0 0 1 20.7 21.3C19.4 22.2 17.9 22.7 16 22.7C12.5 22.7 10.2 20.6 10.2 17Z';

/** The name in letters of one line, 69 wide on a base line at 16: to be drawn with a round line of this weight. */
export const NAME =
  'M1.5 2H12.5M7 2V16M17.75 7.5V16M23.25 1.5V16M28.75 1.5V16M34.25 11.25a4.75 4.75 0 1 0 9.5 0a4.75 4.75 0 1 0 -9.5 0M49.25 16V11a4.5 4.5 0 0 1 4.5 -4.5M57 11.25a4.75 4.75 0 1 0 9.5 0a4.75 4.75 0 1 0 -9.5 0M66.5 6.5V16';
export const NAME_WEIGHT = 2.9;
/** The leaf that dots its "i" */
export const NAME_LEAF = 'M16 4.7C16 2.4 17.4 1 19.8 1C19.8 3.3 18.4 4.7 16 4.7Z';

import type { Place } from './types';

/**
 * Until a phone has found its satellites it guesses by the masts around, many computers do nothing else, and some users show only
 * about where they are: such a place may be kilometres off. An iPhone that knows none says so by an accuracy below 0.
 */
export const isGuess = ({ accuracy }: Place, worstAccuracyM = 100): boolean =>
  accuracy !== null && (accuracy < 0 || accuracy > worstAccuracyM);

import type { ReadFile } from '.';

/** Phones send a file straight from its address. */
export const readFile: ReadFile = async ({ uri, name, type }) => ({ uri, name, type });

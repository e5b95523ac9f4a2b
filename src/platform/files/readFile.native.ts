import type { ReadFile } from '.';

export const readFile: ReadFile = async (file) => file;

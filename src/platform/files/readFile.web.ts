import type { ReadFile } from '.';

export const readFile: ReadFile = async ({ uri, name, type }) => {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type });
};

import * as Print from 'expo-print';
import type { Printing } from '.';

export const printing: Printing = {
  print: (page) => Print.printAsync(page),
  async makePdf(page) {
    const { base64 } = await Print.printToFileAsync({ ...page, base64: true });
    if (!base64) throw new Error('The PDF has no content');
    return base64;
  },
};

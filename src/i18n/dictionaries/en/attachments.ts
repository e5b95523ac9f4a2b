/**
 * Tells which photo of a series is meant: number 2 and total 5 give "Photo 2 of 5".
 */
export const attachments = {
  image: {
    label: 'Photo {{number}} of {{total}}',
  },
};

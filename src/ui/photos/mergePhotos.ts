/**
 * The photos of a corrected record: those that it has by now, also from somebody else, and those added here. `opened` are
 * those that it had when the form opened: of them, whoever has taken one away meanwhile meant it.
 */
export const mergePhotos = (
  opened: readonly string[],
  shown: readonly string[],
  latest: readonly string[],
): string[] => [...new Set([...latest, ...shown.filter((id) => !opened.includes(id))])];

type Images = readonly { id: string }[] | null | undefined;

const getIds = (images: Images): string[] => (images ?? []).map(({ id }) => id);

/**
 * The photos of a corrected record: those that it has by now, also from somebody else, and those added here. `opened` are
 * those that it had when the form opened: of them, whoever has taken one away meanwhile meant it.
 */
export function mergePhotos(opened: Images, shownIds: readonly string[], latest: Images): string[] {
  const openedIds = getIds(opened);
  return [...new Set([...getIds(latest), ...shownIds.filter((id) => !openedIds.includes(id))])];
}

/** As many as the library makes at its first start */
const FILES = 6;

/**
 * The library keeps its databases in a fixed set of files, and never adds any. Cut off while it made them, it would have too
 * few for ever, and no track could be kept. Empty ones are as good as its own.
 */
export async function completeFiles(): Promise<void> {
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle('expo-sqlite', { create: true });
  let count = 0;
  for await (const name of folder.keys()) if (name) count += 1;
  if (count === 0) return; // its first start
  for (; count < FILES; count += 1) await folder.getFileHandle(crypto.randomUUID(), { create: true });
}

/** What lies over the screens: dialogs, menus, sheets, alerts. */
type Layer = { close: (() => void) | undefined };

/** The uppermost last. */
let layers: readonly Layer[] = [];
const listeners = new Set<() => void>();

function change(next: readonly Layer[]) {
  layers = next;
  for (const listener of listeners) listener();
}

/**
 * Tells that something has opened over the screens, and how the way back closes it. Without `close` it stays until it
 * is answered. The function given back tells that it is gone.
 */
export function openLayer(close: Layer['close']): () => void {
  const layer = { close };
  change([...layers, layer]);
  return () => change(layers.filter((other) => other !== layer));
}

export const countOpenLayers = (): number => layers.length;

/** Closes as many as asked for, the uppermost first; without a number all of them. */
export function closeLayers(count = layers.length): void {
  for (const { close } of layers.slice(layers.length - count).reverse()) close?.();
}

export function onLayersChanged(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

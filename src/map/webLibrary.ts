import { useEffect, useState } from 'react';
import { noop } from '@/lib/values';
import { getCode, readCode } from '@/ui/lazyPiece';

/** Weighs more than all else on the way to the first screen, so it is a file of its own. */
async function loadLibrary() {
  const library = await import('maplibre-gl');
  // It looks for its worker beside its own file, which a bundle has not. The build copies it to this address.
  library.setWorkerUrl(`${location.origin}/maplibre/maplibre-gl-worker.mjs`);
  library.prewarm(); // starts the worker
  library.setMaxParallelImageRequests(3); // of a browser's six connections: on a weak signal the farm's data go first
  return library;
}

export type MapLibrary = Awaited<ReturnType<typeof loadLibrary>>;

export const prepareMap = (): void => void readCode(loadLibrary).catch(noop);

/** Nothing until it has been read. A failure is the screen's, which offers another try. */
export function useMapLibrary(): MapLibrary | undefined {
  const [library, setLibrary] = useState(() => getCode(loadLibrary));
  const [error, setError] = useState<Error>();
  useEffect(() => {
    if (!library) readCode(loadLibrary).then(setLibrary, setError);
  }, [library]);
  if (error) throw error;
  return library;
}

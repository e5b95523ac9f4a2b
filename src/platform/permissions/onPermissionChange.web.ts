import { noop } from '@/lib/values';

/** Tells when the user allows his position, or takes that back. */
export function onPermissionChange(receive: () => void): () => void {
  const end = new AbortController();
  navigator.permissions
    ?.query({ name: 'geolocation' })
    .then((status) => status.addEventListener('change', receive, { signal: end.signal }), noop);
  return () => end.abort();
}

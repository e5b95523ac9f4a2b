export type TokenSource = {
  /** Read at the moment of sending, never kept. */
  getAccessToken: () => string | null;
  /** Stays the same, whatever is renewed, until the user signs out. */
  getSession: () => unknown;
  /** Ends when the renewal has ended, successfully or not. */
  renewAccessToken: () => Promise<unknown>;
};

/** Requests refused for an expired token share one renewal, and each is sent once more. */
export function tokenRefreshingFetch({ renewAccessToken, getAccessToken, getSession }: TokenSource): typeof fetch {
  let renewal: Promise<unknown> | null = null;
  return async (address, options) => {
    const session = getSession();
    const sent = getAccessToken();
    const response = await fetch(address, options);
    // Whoever signed in meanwhile must not send what the last user asked for.
    const isForOther = () => getSession() !== session;
    if (response.status !== 401 || isForOther()) return response;
    // On a slow line the refusals come one after the other: the first one has brought a new token by then.
    if (getAccessToken() === sent)
      renewal ??= renewAccessToken().finally(() => {
        renewal = null;
      });
    await renewal;
    if (isForOther()) return response;
    const token = getAccessToken();
    const headers = token ? { ...options?.headers, authorization: `Bearer ${token}` } : options?.headers;
    return fetch(address, { ...options, headers });
  };
}

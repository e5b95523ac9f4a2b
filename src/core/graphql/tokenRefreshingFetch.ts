export type TokenSource = {
  /** Read at the moment of sending, never kept. */
  getAccessToken: () => string | null;
  /** Ends when the renewal has ended, successfully or not. */
  renewAccessToken: () => Promise<unknown>;
};

/** Requests refused for an expired token share one renewal, and each is sent once more. */
export function tokenRefreshingFetch({ renewAccessToken, getAccessToken }: TokenSource): typeof fetch {
  let renewal: Promise<unknown> | null = null;
  return async (address, options) => {
    const response = await fetch(address, options);
    if (response.status !== 401) return response;
    renewal ??= renewAccessToken().finally(() => {
      renewal = null;
    });
    await renewal;
    const token = getAccessToken();
    const headers = token ? { ...options?.headers, authorization: `Bearer ${token}` } : options?.headers;
    return fetch(address, { ...options, headers });
  };
}

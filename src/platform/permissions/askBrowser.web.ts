/**
 * Only asking for the position tells whether it is allowed: Safari before 26 answers "prompt" to any other question, and asks
 * its user anew after each reload. As long as he is being asked, there is no answer. Once he has allowed it nobody waits for
 * the position itself: satellites may take minutes to be found, and are not seen from under a roof.
 */
export const askBrowser = () =>
  new Promise<{ status: string }>((resolve) => {
    navigator.geolocation.getCurrentPosition(
      () => resolve({ status: 'granted' }),
      ({ code, PERMISSION_DENIED }) => resolve({ status: code === PERMISSION_DENIED ? 'denied' : 'granted' }), // else there may be a signal later
      // Counted from his answer on. Some Chromes count from now on where a map has asked him first: a run then starts meanwhile,
      // and says that it has no way yet.
      { maximumAge: Infinity, timeout: 1000 },
    );
  });

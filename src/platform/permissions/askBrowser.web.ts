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
      { maximumAge: Infinity, timeout: 1000 }, // browsers count it from his answer on
    );
  });

const LOOK_AGAIN_MS = 1000;

/**
 * Only asking for the position tells whether it is allowed: Safari before 26 answers "prompt" to any other question, and asks
 * its user anew after each reload. As long as he is being asked, there is no answer. Once he has allowed it nobody waits for
 * the position itself: satellites may take minutes to be found, and are not seen from under a roof.
 */
export const askBrowser = () =>
  new Promise<{ status: string }>((resolve) => {
    const end = (status: string) => {
      clearInterval(timer);
      resolve({ status });
    };
    const timer = setInterval(async () => {
      const permission = await navigator.permissions?.query({ name: 'geolocation' });
      if (permission?.state === 'granted') end('granted');
    }, LOOK_AGAIN_MS);
    navigator.geolocation.getCurrentPosition(
      () => end('granted'),
      ({ code, PERMISSION_DENIED }) => end(code === PERMISSION_DENIED ? 'denied' : 'granted'), // else there may be a signal later
      { maximumAge: Infinity },
    );
  });

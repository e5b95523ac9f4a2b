const INPUTS = ['pointerdown', 'pointermove', 'wheel', 'keydown'];
const CALM_MS = 1000;
/** Some browsers never say that a page where nothing moves is idle; what waits for it is needed where there is no signal. */
const LONGEST_MS = 5000;

let lastInput = -CALM_MS;
for (const type of INPUTS)
  globalThis.addEventListener?.(type, () => (lastInput = performance.now()), { capture: true, passive: true });

const idle = () =>
  new Promise<unknown>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve, { timeout: LONGEST_MS });
    else setTimeout(resolve, 50); // Safari
  });

/** When the browser has nothing to do and the user's hands have rested for a while: a map that is moved must not stutter. */
export async function quietMoment(): Promise<void> {
  await idle();
  const left = lastInput + CALM_MS - performance.now();
  if (left <= 0) return;
  await new Promise((resolve) => setTimeout(resolve, left));
  await quietMoment();
}

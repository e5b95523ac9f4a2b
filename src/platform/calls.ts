/** What the browser's stand-ins were asked to do, so that a person or a test can see it: `tilloraCalls` in the console. */
export type PlatformCall = { service: string; action: string; details: unknown[] };

const HELD_CALLS = 500;
const calls: PlatformCall[] = [];
Object.assign(globalThis, { tilloraCalls: calls });

/** They name people: who signs out leaves none behind. */
export const forgetCalls = (): void => void calls.splice(0);

/** Never hand tokens or other secrets to it. */
export function recordCall(service: string, action: string, ...details: unknown[]): void {
  calls.push({ service, action, details });
  if (calls.length > HELD_CALLS) calls.shift();
}

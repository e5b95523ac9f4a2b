export type Random = () => number;

/** Numbers from 0 to 1 that look like chance and are the same at every run */
export function makeRandom(seed: number): Random {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

type Noise = (x: number, y: number) => number;

const SIDE = 256;
const ease = (share: number) => share * share * (3 - 2 * share);
const mix = (from: number, to: number, share: number) => from + (to - from) * share;

/** Soft hills from 0 to 1, about one a unit. They repeat after `period` units, at most 256. */
export function makeNoise(random: Random, period = SIDE): Noise {
  const heights = Float32Array.from({ length: period * period }, random);
  const at = (x: number, y: number) =>
    heights[(((y % period) + period) % period) * period + (((x % period) + period) % period)];
  return (x, y) => {
    const [column, row] = [Math.floor(x), Math.floor(y)];
    const [right, down] = [ease(x - column), ease(y - row)];
    const upper = mix(at(column, row), at(column + 1, row), right);
    return mix(upper, mix(at(column, row + 1), at(column + 1, row + 1), right), down);
  };
}

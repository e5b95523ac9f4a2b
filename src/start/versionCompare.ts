/** 1 when the first of two versions such as "2.10.0" is the higher one; -1 also when a piece is missing. */
export function versionCompare(first: string, second: string): -1 | 0 | 1 {
  const pieces = first.split('.').map(Number);
  const others = second.split('.').map(Number);
  for (const index of [0, 1, 2]) {
    const [a, b] = [pieces[index] ?? NaN, others[index] ?? NaN];
    if (a !== b) return a > b ? 1 : -1;
  }
  return 0;
}

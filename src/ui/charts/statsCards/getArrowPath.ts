/** The outline of a cell in a chain of three: the first with a tip, the next with a notch and a tip, the last with a notch. */
export function getArrowPath(index: number, width: number): string {
  const tip = `H ${width - 12} L ${width - 1} 28 L ${width - 12} 55`;
  if (index === 0) return `M 8 1 ${tip} H 9 a 8 8 0 0 1 -8 -8 L 1 9 a 8 8 0 0 1 8 -8 z`;
  if (index === 1) return `M 1 1 ${tip} H 1 L 12 28 z`;
  return `M 1 1 H ${width - 9} a 8 8 0 0 1 8 8 V 47 a 8 8 0 0 1 -8 8 L 1 55 L 12 28 z`;
}

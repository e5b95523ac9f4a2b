import type { Crop, TreeKind } from './scene';

/** How a crop looks from above in late summer: its ground, and the rows in which it stands */
export interface CropLook {
  ground: string;
  row: string;
  /** Metres from row to row, and how broad one is */
  gap: number;
  width: number;
  /** Trees, which throw a shadow and leave gaps: metres from one to the next */
  trees?: number;
  /** Where the sprayer drives: metres from one pair of wheel tracks to the next */
  tracks?: number;
}

export const CROPS: Record<Crop, CropLook> = {
  almond: { ground: '#8d7a55', row: '#5d6a45', gap: 7, width: 3.8, trees: 6 },
  apple: { ground: '#56683b', row: '#2f4527', gap: 3.5, width: 1.7, trees: 1 },
  barley: { ground: '#a5965f', row: '#8f8150', gap: 3, width: 1, tracks: 18 },
  carrot: { ground: '#4f6a38', row: '#3d4f2e', gap: 1.8, width: 0.6, tracks: 18 },
  fallow: { ground: '#8c7850', row: '#7b6842', gap: 4, width: 1.4 },
  grape: { ground: '#8c7653', row: '#4d5f35', gap: 3, width: 1.4 },
  grassland: { ground: '#66743f', row: '#748049', gap: 9, width: 4 },
  greenhouse: { ground: '#aebbb8', row: '#8b9c9b', gap: 6.4, width: 0.8 },
  oats: { ground: '#978f5c', row: '#857d4c', gap: 3, width: 1, tracks: 18 },
  olive: { ground: '#94825c', row: '#5f6c4c', gap: 7, width: 4, trees: 7 },
  onion: { ground: '#6a7050', row: '#53603c', gap: 1.8, width: 0.8, tracks: 18 },
  pasture: { ground: '#5b6b3b', row: '#556537', gap: 11, width: 5 },
  plum: { ground: '#5a6c3e', row: '#3b4f2d', gap: 4.5, width: 2.6, trees: 3 },
  potato: { ground: '#465a30', row: '#364626', gap: 3, width: 1.1, tracks: 18 },
  rapeseed: { ground: '#8a8a45', row: '#7d7d3b', gap: 3, width: 1, tracks: 18 },
  raspberry: { ground: '#6c7347', row: '#40562e', gap: 3, width: 1.3 },
  strawberry: { ground: '#7d7b55', row: '#4a6332', gap: 2.4, width: 1.2 },
  sweetCherry: { ground: '#596b3d', row: '#38502e', gap: 4.5, width: 2.8, trees: 3 },
  wheat: { ground: '#a18d52', row: '#8d7a45', gap: 3, width: 1, tracks: 18 },
};

export const TREES: Record<TreeKind, { lit: string; dark: string; radius: [least: number, most: number] }> = {
  spruce: { lit: '#3f5637', dark: '#1a2a1d', radius: [2.2, 3.6] },
  pine: { lit: '#4e6142', dark: '#24351f', radius: [2.4, 3.8] },
  birch: { lit: '#5c7043', dark: '#2c3f22', radius: [2.4, 4] },
  oak: { lit: '#566b38', dark: '#26391c', radius: [3.6, 6] },
  willow: { lit: '#6c7d50', dark: '#384a2c', radius: [2, 3.6] },
  bush: { lit: '#5a6b3c', dark: '#2f4020', radius: [0.9, 1.8] },
};

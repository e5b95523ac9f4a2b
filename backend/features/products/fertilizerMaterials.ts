const NAMES = [
  'Mineral fertilizer, solid',
  'Mineral fertilizer, liquid',
  'Organo-mineral fertilizer',
  'Cattle manure',
  'Pig manure',
  'Poultry manure',
  'Sheep and goat manure',
  'Slurry',
  'Digestate',
  'Green compost',
  'Sewage sludge',
  'Lime',
  'Soil improver',
  'Biostimulant',
];

export const FERTILIZER_MATERIALS = NAMES.map((name, index) => ({ id: String(index + 1), name }));

/** Upper bounds of the size classes of fields, in square metres. */
export const FieldAreaSizes = { XS: 1000, S: 10_000, M: 100_000, L: 150_000, XL: 500_000, XXL: 1_000_000 } as const;
/** The lowest map zoom at which a field of each size class shows its title, and its subtitle. */
export const FieldTitleZoomLevels = { XS: 17, S: 15, M: 14, L: 13, XL: 12, XXL: 11 } as const;
export const FieldSubTitleZoomLevels = { XS: 18, S: 17, M: 16, L: 15, XL: 14, XXL: 13 } as const;

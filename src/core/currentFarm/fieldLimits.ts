/** The largest polygon that can be drawn, in square metres; itself allowed. */
export const MAXIMUM_POLYGON_AREA_SQUARE_METERS = 10_000_000;
/** The smallest one: the server takes none without a size. */
export const MINIMUM_POLYGON_AREA_SQUARE_METERS = 1;
/** Bounds of a circle's radius in metres, both allowed. */
export const CIRCLE_FIELD_MIN_RADIUS = 10;
export const CIRCLE_FIELD_MAX_RADIUS = 2000;
/** A polygon can be closed from this many corners on. */
export const POLYGON_MIN_POINTS_COUNT = 3;

// How large a field can be: what is drawn here, the server takes, and nothing larger. It would freeze everybody's map.

/** The largest polygon, in square metres; itself allowed. */
export const MAXIMUM_POLYGON_AREA_SQUARE_METERS = 10_000_000;
/** The smallest one: an outline without a size is none. */
export const MINIMUM_POLYGON_AREA_SQUARE_METERS = 1;
/** Bounds of a circle's radius in metres, both allowed. */
export const CIRCLE_FIELD_MIN_RADIUS = 10;
export const CIRCLE_FIELD_MAX_RADIUS = 2000;
/** A polygon can be closed from this many corners on. */
export const POLYGON_MIN_POINTS_COUNT = 3;

/** The zoom to which a map moves when it centres on a position. */
export const DEFAULT_MAP_ZOOM = 18;

/** The area units that a farm can use, in the order in which forms list them. */
export const AREA_UNITS = ['ACRES', 'DECARE', 'HECTARE', 'SQUARE_METERS'] as const;

/** Room at the end of a tab's page for what floats over the tab bar: the round button, and the guide's card on new farms */
export const TAB_FOOT = 128;

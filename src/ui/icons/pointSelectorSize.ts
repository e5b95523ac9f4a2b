/** The side of the square that the crosshair takes at the centre of the map; a tap inside adds the centre. */
export const POINT_SELECTOR_ICON_SIZE = 48;

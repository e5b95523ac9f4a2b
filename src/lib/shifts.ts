/** Nobody works for so long: whoever is clocked in for more hours has forgotten to clock out. */
export const HOURS_OF_NOBODY = 16;

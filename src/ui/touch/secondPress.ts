/** As long as a thumb takes to press twice, in milliseconds */
export const TWICE = 500;
/** As long as it takes to see that a screen has changed */
export const SEEN = 350;
/** As far as a thumb strays meanwhile, in pixels */
export const NEAR = 40;

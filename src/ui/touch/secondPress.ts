/** As long as a thumb takes to press twice, in milliseconds */
export const TWICE = 500;
/** As far as a thumb strays meanwhile, in pixels */
export const NEAR = 40;

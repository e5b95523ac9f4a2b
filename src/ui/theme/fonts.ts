export const FONT_MAIN_REGULAR = 'Lato-Regular';
export const FONT_MAIN_BOLD = 'Lato-Bold';

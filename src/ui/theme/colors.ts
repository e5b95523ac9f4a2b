// Offered as a whole: a new colour of a screen is one of these.

// Base, text and line colours
/** The accent: filled buttons, ticked and active controls, the active tab, accent text and icons. */
export const COLOR_MAIN = 'rgba(202, 80, 40, 1)';
/** Full-black text, borders and icons. */
export const COLOR_BLACK = '#000';
/** Screen, card and control backgrounds; text and icons on the main colour. */
export const COLOR_WHITE = '#fff';
/** Dark backing of a map button. */
export const COLOR_BG_DARK = '#222';
/** Text of cancel buttons and list items, disclosure chevrons. */
export const COLOR_TEXT_DARK = '#404358';
export const COLOR_TEXT_DARKISH = 'rgba(0,0,0,0.64)';
/** Loader captions and failure texts. */
export const COLOR_TEXT_LIGHT = '#727285';
/** Arrows and clear marks inside form fields. */
export const COLOR_FIELD_MARK = '#757589';
/** Border of an inactive chip. */
export const COLOR_BORDER = '#dedde5';
/** Light separator lines, the tab bar's bottom line, grey cancel-button backgrounds. */
export const COLOR_BORDER_LIGHT = '#eae9f0';
/** Light grey screen background. */
export const COLOR_LIGHT_GRAY = '#f5f5f5';
/** Background of a disabled primary footer button. */
export const COLOR_GRAY = 'rgba(224, 224, 224, 1)';

// Black at an opacity (the suffix is the opacity in per cent)
/** Faint background of an expanded section. */
export const COLOR_BLACK_2 = 'rgba(0, 0, 0, 0.02)';
/** Faint panels and rows, press underlay of plain rows. */
export const COLOR_BLACK_4 = 'rgba(0, 0, 0, 0.04)';
/** Top border of the feature intro, separators, an active row. */
export const COLOR_BLACK_6 = 'rgba(0, 0, 0, 0.06)';
/** Light dividers, a selected list row. */
export const COLOR_BLACK_8 = 'rgba(0, 0, 0, 0.08)';
export const COLOR_BLACK_10 = 'rgba(0, 0, 0, 0.1)';
/** The Divider line; borders of outlined controls, rows and cards. */
export const COLOR_BLACK_12 = 'rgba(0, 0, 0, 0.12)';
/** Borders and a press underlay. */
export const COLOR_BLACK_16 = 'rgba(0, 0, 0, 0.16)';
export const COLOR_BLACK_20 = 'rgba(0, 0, 0, 0.2)';
/** Disabled check box, inactive page dot. */
export const COLOR_BLACK_24 = 'rgba(0, 0, 0, 0.24)';
export const COLOR_BLACK_25 = 'rgba(0, 0, 0, 0.25)';
/** Disabled text and icons, hints, the dialog backdrop, a switch's off track. */
export const COLOR_BLACK_38 = 'rgba(0, 0, 0, 0.38)';
/** Disabled labels and icons; dark backing of buttons laid over photos. */
export const COLOR_BLACK_40 = 'rgba(0, 0, 0, 0.4)';
/** Secondary text, input placeholders, inactive tab labels, borders of unticked boxes and radios. */
export const COLOR_BLACK_60 = 'rgba(0, 0, 0, 0.6)';
export const COLOR_BLACK_75 = 'rgba(0, 0, 0, 0.75)';
/** Primary text: the default colour of AppText. */
export const COLOR_BLACK_87 = 'rgba(0, 0, 0, 0.87)';

// White at an opacity
/** Translucent background of the footer button bar. */
export const COLOR_WHITE_90 = 'rgba(255,255,255, 0.9)';
export const COLOR_WHITE_80 = 'rgba(255,255,255, 0.8)';
/** Close mark of a closeable chip. */
export const COLOR_WHITE_70 = 'rgba(255,255,255, 0.7)';
export const COLOR_WHITE_68 = 'rgba(255,255,255,0.68)';
export const COLOR_WHITE_60 = 'rgba(255,255,255, 0.6)';
export const COLOR_WHITE_38 = 'rgba(255,255,255,0.38)';
export const COLOR_WHITE_25 = 'rgba(255,255,255, 0.25)';
export const COLOR_WHITE_20 = 'rgba(255,255,255, 0.2)';
export const COLOR_WHITE_16 = 'rgba(255,255,255, 0.16)';
/** A 12 % black tint, not white: drawn on white as the grey of an unticked check circle and of a row being dragged. */
export const COLOR_WHITE_12 = 'rgba(0,0,0, 0.12)';
export const COLOR_WHITE_10 = 'rgba(255,255,255, 0.1)';

// Main colour and its tints
/** Background of a selected item. */
export const COLOR_MAIN_8 = 'rgba(202, 80, 40, 0.08)';
/** Tinted backgrounds, press underlay of secondary buttons. */
export const COLOR_MAIN_12 = 'rgba(202, 80, 40, 0.12)';
/** Fill of highlighted map shapes. */
export const COLOR_MAIN_16 = 'rgba(202, 80, 40, 0.16)';
export const COLOR_MAIN_24 = 'rgba(202, 80, 40, 0.24)';
/** A switch's on track. */
export const COLOR_MAIN_38 = 'rgba(202, 80, 40, 0.38)';
/** Border of an active date-range filter. */
export const COLOR_MAIN_70 = 'rgba(202, 80, 40, 0.7)';
/** Fill of the active cell of an arrow-shaped step bar. */
export const COLOR_MAIN_12_NO_OPACITY = 'rgb(251, 232, 228)';
/** Tinted backgrounds. */
export const COLOR_ORANGE_8 = 'rgba(202, 80, 40, 0.08)';
/** Tinted backgrounds. */
export const COLOR_ORANGE_12 = 'rgba(202, 80, 40, 0.12)';
/** Tinted backgrounds. */
export const COLOR_ORANGE_20 = 'rgba(202, 80, 40, 0.2)';
/** Fill of a highlighted map area. */
export const COLOR_ORANGE_24 = 'rgba(202, 80, 40, 0.24)';
/** Warning-circle icons, an underlined link. */
export const COLOR_ORANGE_100 = 'rgba(202, 80, 40, 1)';
/** Outline of a highlighted map area. */
export const COLOR_ORANGE = 'rgba(246, 126, 94, 1)';
/** Fill of a peach chip. */
export const COLOR_PEACH = 'rgba(255, 219, 208, 1)';

// Reds, greens and blues
/** Warning texts, borders of invalid inputs, overdue dates. */
export const COLOR_DANGER = '#d03827';
/** Warning texts, default fill of the warning icon. */
export const COLOR_ERROR = 'rgba(237, 16, 12, 1)';
/** Notification badges. */
export const COLOR_RED = '#d80002';
/** Background of an unread notification. */
export const COLOR_RED_6 = 'rgba(216, 0, 2, 0.06)';
/** Background of a cancel button, an error text. */
export const COLOR_DARK_RED = 'rgba(156, 29, 29, 1)';
/** Danger texts and icons. */
export const COLOR_LIGHT_RED = 'rgba(225, 0, 7, 1)';
/** Positive states and values: completed, approved, prices. */
export const COLOR_GREEN = '#008566';
/** Green marks of imported or approved items, the eco-zone icon. */
export const COLOR_LIGHT_GREEN = '#008767';
export const COLOR_GREEN_100 = 'rgba(131, 215, 175, 1)';
/** Cold temperatures, company labels, map outlines. */
export const COLOR_BLUE = '#1d60c8';
export const COLOR_LIGHT_BLUE = 'rgba(29, 96, 200, 1)';
/** Headers and buttons of the regional-registry screens. */
export const COLOR_BLUE_LIGHT = 'rgba(50, 103, 153, 1)';
/** Pale blue info backgrounds. */
export const COLOR_BLUE_12 = 'rgba(66, 133, 244, 0.12)';

// Warning yellows
/** Border of a warning box. */
export const COLOR_YELLOW_WARNING = 'rgba(237, 189, 0, 1)';
/** Background of that warning box. */
export const COLOR_YELLOW_WARNING_8 = 'rgba(237, 189, 0, 0.08)';
export const COLOR_YELLOW_WARNING_17 = 'rgba(237, 189, 0, 0.17)';
/** A yellow highlight background. */
export const COLOR_YELLOW = 'rgba(255, 211, 36, 1)';

// Delta-T bands
/** Spraying-weather warnings: the preferred band of delta-T and wind. */
export const COLOR_DELTA_PREFERRED = '#beebb5';
/** Spraying-weather warnings: the marginal band. */
export const COLOR_DELTA_MARGINAL = '#fbea97';
/** Spraying-weather warnings: the unsuitable band. */
export const COLOR_DELTA_UNSUITABLE = '#ffb7b7';

// Neutral tone scale (the suffix is the lightness step, 0 black, 100 white)
/** Black text and icons of empty states, sheets and cards. */
export const COLOR_NEUTRAL_0 = 'rgba(0, 0, 0, 1)';
/** Titles and main text of empty states, sheets and cards. */
export const COLOR_NEUTRAL_20 = 'rgba(45, 49, 51, 1)';
/** Secondary text of empty states, sheets and cards. */
export const COLOR_NEUTRAL_40 = 'rgba(91, 95, 98, 1)';
/** Muted text. */
export const COLOR_NEUTRAL_50 = 'rgba(118, 121, 124, 1)';
/** Placeholders and muted text. */
export const COLOR_NEUTRAL_60 = 'rgba(144, 147, 150, 1)';
/** Background of a disabled action button. */
export const COLOR_NEUTRAL_70 = 'rgba(170, 173, 176, 1)';
/** Borders, slider tracks, the active carousel dot. */
export const COLOR_NEUTRAL_80 = 'rgba(197, 199, 201, 1)';
/** Light separators, the inactive carousel dot. */
export const COLOR_NEUTRAL_90 = 'rgba(225, 227, 229, 1)';
export const COLOR_NEUTRAL_98 = 'rgba(247, 249, 250, 1)';
/** White text on coloured buttons and on a disabled action button. */
export const COLOR_NEUTRAL_100 = 'rgba(255, 255, 255, 1)';

// Primary tone scale (the main colour's hue)
export const COLOR_PRIMARY_30 = 'rgba(133, 36, 0, 1)';
/** Accent text of secondary footer buttons, slider thumbs, a selected item's border. */
export const COLOR_PRIMARY_50 = 'rgba(202, 80, 40, 1)';
export const COLOR_PRIMARY_60 = 'rgba(236, 104, 62, 1)';
/** Cost series of the profitability chart; first series colour of the field info card. */
export const COLOR_PRIMARY_70 = 'rgba(255, 139, 103, 1)';
/** Large pale icons of empty lists, a violation row. */
export const COLOR_PRIMARY_90 = 'rgba(255, 219, 208, 1)';
/** Pressed background of OpacityPressable. */
export const COLOR_PRIMARY_95 = 'rgba(255, 237, 232, 1)';
/** Background of a selected item. */
export const COLOR_PRIMARY_98 = 'rgba(255, 248, 246, 1)';

// Secondary tone scale (slate blue)
export const COLOR_SECONDARY_20 = 'rgba(29, 47, 86, 1)';
/** Text of AI-advice and field-info blocks; profit series. */
export const COLOR_SECONDARY_25 = 'rgba(42, 59, 97, 1)';
export const COLOR_SECONDARY_35 = 'rgba(64, 82, 123, 1)';
/** Small info texts and dates. */
export const COLOR_SECONDARY_50 = 'rgba(102, 119, 161, 1)';
/** Dark separators; revenue series; second series colour of the field info card. */
export const COLOR_SECONDARY_70 = 'rgba(153, 171, 217, 1)';
/** Light separator of an info table. */
export const COLOR_SECONDARY_90 = 'rgba(218, 227, 254, 1)';
/** Background of info tables. */
export const COLOR_SECONDARY_95 = 'rgba(238, 240, 255, 1)';
/** Background of info cards. */
export const COLOR_SECONDARY_98 = 'rgba(244, 246, 255, 1)';

// Further greens, gradient and chart colours
/** Price text of partner weather-station offers. */
export const COLOR_PROMO_40 = 'rgba(6, 108, 75, 1)';
/** Bars of the compliance totals. */
export const COLOR_PROMO_80 = 'rgba(131, 215, 175, 1)';
export const COLOR_GRADIENT_START = 'rgba(7, 83, 73, 1)';
export const COLOR_GRADIENT_END = 'rgba(27, 43, 78, 1)';
/** Third series colour of the field info card. */
export const COLOR_GREEN_CHART = 'rgba(76, 175, 80, 1)';
/** Fourth series colour of the field info card. */
export const COLOR_ORANGE_CHART = 'rgba(255, 152, 0, 1)';
/** Fifth series colour of the field info card. */
export const COLOR_PURPLE_CHART = 'rgba(156, 39, 176, 1)';
/** Sixth series colour of the field info card. */
export const COLOR_CYAN_CHART = 'rgba(0, 188, 212, 1)';
/** Scale lines and axis labels of the profitability chart. */
export const COLOR_SCALE_GRAY = 'rgba(124, 127, 130, 1)';

// Press underlays
export const SECONDARY_BUTTON_UNDERLAY_COLOR = '#e0e0e0';
/** Press underlay of a transparent button on a dark background. */
export const INVISIBLE_BUTTON_UNDERLAY_COLOR = 'rgba(0,0,0,0.4)';

// Offered as a whole: whoever draws a new screen finds its icon here.

import { COLOR_BLACK, COLOR_BLACK_60, COLOR_LIGHT_GREEN, COLOR_MAIN, COLOR_NEUTRAL_20 } from '../theme';
import { currentInk, fixedInk, icon, ink, surfaceFill } from './icon';
import { box, circle } from './shapes';

// Writing and removing
const PENCIL = 'M4.5 19.5L5.5 15L15.6 4.9a1.4 1.4 0 0 1 2 0l1.5 1.5a1.4 1.4 0 0 1 0 2L9 18.5ZM13.25 7.25L16.75 10.75';
export const EditIcon = icon({ lines: PENCIL });
export const PencilIcon = EditIcon;
export const PencilBigIcon = EditIcon;
export const EditIconNew = icon({ frame: [24, 25], viewBox: null, color: fixedInk(COLOR_MAIN), lines: PENCIL });
export const WriteIcon = icon({
  lines:
    'M11 5H6a1.5 1.5 0 0 0-1.5 1.5V18a1.5 1.5 0 0 0 1.5 1.5H17.5a1.5 1.5 0 0 0 1.5-1.5V13M9.5 14.5L10.1 11.6L17.2 4.5a1.25 1.25 0 0 1 1.75 0l.55 .55a1.25 1.25 0 0 1 0 1.75L12.4 13.9Z',
});
const BIN = 'M4.5 7H19.5M9 7V5a1 1 0 0 1 1-1H14a1 1 0 0 1 1 1V7M6.25 7L7 19a1 1 0 0 0 1 1H16a1 1 0 0 0 1-1L17.75 7';
export const TrashIcon = icon({ lines: `${BIN}M10.25 11V16M13.75 11V16` });
export const TrashNewIcon = icon({ color: ink(COLOR_MAIN), lines: `${BIN}M10.25 11V16M13.75 11V16` });
export const DeleteForeverIcon = icon({ lines: `${BIN}M10 11.25L14 15.75M14 11.25L10 15.75` });
export const DisposeIcon = icon({
  frame: [18, 20],
  viewBox: null,
  color: fixedInk(COLOR_MAIN),
  lineWidth: 2,
  lines:
    'M1 5H17M6 5V2a1 1 0 0 1 1-1H11a1 1 0 0 1 1 1V5M3 5V17a2 2 0 0 0 2 2H13a2 2 0 0 0 2-2V5M7.25 9.25V14.75M10.75 9.25V14.75',
});

// Finding and settings
export const SearchIcon = icon({ frame: [20, 20], lines: `${circle(8.75, 8.75, 5.75)}M13 13L17.25 17.25` });
export const SearchIconNew = icon({
  viewBox: null,
  color: fixedInk(COLOR_NEUTRAL_20),
  lines: `${circle(10.75, 10.75, 6.25)}M15.4 15.4L20 20`,
});
export const BinocularsIcon = icon({
  lines: `${circle(7.5, 15.75, 3.5)}${circle(16.5, 15.75, 3.5)}M4.2 14.6L5.75 7a1.7 1.7 0 0 1 3.35 .3L10.6 14M19.8 14.6L18.25 7a1.7 1.7 0 0 0-3.35 .3L13.4 14M9.3 9H14.7`,
});
export const SettingsIcon = icon({
  lines: `${circle(12, 12, 2.75)}M10.74 5.93L11.01 3.66A8.4 8.4 0 0 1 12.99 3.66L13.26 5.93A6.2 6.2 0 0 1 15.4 6.82L17.2 5.4A8.4 8.4 0 0 1 18.6 6.8L17.18 8.6A6.2 6.2 0 0 1 18.07 10.74L20.34 11.01A8.4 8.4 0 0 1 20.34 12.99L18.07 13.26A6.2 6.2 0 0 1 17.18 15.4L18.6 17.2A8.4 8.4 0 0 1 17.2 18.6L15.4 17.18A6.2 6.2 0 0 1 13.26 18.07L12.99 20.34A8.4 8.4 0 0 1 11.01 20.34L10.74 18.07A6.2 6.2 0 0 1 8.6 17.18L6.8 18.6A8.4 8.4 0 0 1 5.4 17.2L6.82 15.4A6.2 6.2 0 0 1 5.93 13.26L3.66 12.99A8.4 8.4 0 0 1 3.66 11.01L5.93 10.74A6.2 6.2 0 0 1 6.82 8.6L5.4 6.8A8.4 8.4 0 0 1 6.8 5.4L8.6 6.82A6.2 6.2 0 0 1 10.74 5.93Z`,
});
const WrenchIcon = icon({
  lines:
    'M19.4 7.6a4.7 4.7 0 0 1-6.3 5.4L7.4 18.7a1.75 1.75 0 0 1-2.5-2.5L10.6 10.5a4.7 4.7 0 0 1 5.8-6L13.6 7.3L14 9.6L16.4 10Z',
});
export const ToolIcon = WrenchIcon;
export const AddonsIcon = icon({
  lines:
    'M5.5 8H9.25a2.4 2.4 0 1 1 4.5 0H17a1 1 0 0 1 1 1V12.25a2.2 2.2 0 1 1 0 4.25V19a1 1 0 0 1-1 1H5.5a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1Z',
});
export const RulerIcon = icon({ lines: 'M4 15.5L15.5 4L20 8.5L8.5 20ZM7 12.5L9 14.5M10 9.5L11.5 11M13 6.5L15 8.5' });

// Sending and sharing
export const SendIcon = icon({ lines: 'M20 4L4 10.25L10.5 13.5L13.75 20ZM10.5 13.5L20 4' });
export const ShareIcon = icon({
  frame: [16, 22],
  viewBox: null,
  color: surfaceFill(COLOR_MAIN),
  lineWidth: 2,
  lines: 'M4.5 8H2a1 1 0 0 0-1 1V20a1 1 0 0 0 1 1H14a1 1 0 0 0 1-1V9a1 1 0 0 0-1-1H11.5M8 14V1.5M4.5 5L8 1.5L11.5 5',
});
export const PrintIcon = icon({
  frame: [18, 16],
  viewBox: null,
  color: surfaceFill(COLOR_MAIN),
  lineWidth: 2,
  lines:
    'M4.5 5V1H13.5V5M4.5 12H2a1 1 0 0 1-1-1V6a1 1 0 0 1 1-1H16a1 1 0 0 1 1 1V11a1 1 0 0 1-1 1H13.5M4.5 9.5H13.5V15H4.5Z',
});
export const DataSharing = icon({
  lines: `${circle(17, 6.5, 2.5)}${circle(7, 12, 2.5)}${circle(17, 17.5, 2.5)}M9.2 10.8L14.8 7.7M9.2 13.2L14.8 16.3`,
});
export const LinkOffIcon = icon({
  lines:
    'M10 16.5H8.5a4.5 4.5 0 0 1-2.4-8.3M11 7.5M14 7.5H15.5a4.5 4.5 0 0 1 2.9 7.95M8.75 12H11M4.75 4.75L19.25 19.25',
});
export const ReferIcon = icon({ lines: 'M14 5.5L20 11.25L14 17V13.5C9.5 13.25 6.5 14.75 4 18.5C4.5 13 8 9.25 14 9Z' });
export const GiftIcon = icon({
  lines:
    'M4 8.5H20V12H4ZM5.5 12V19a1 1 0 0 0 1 1H17.5a1 1 0 0 0 1-1V12M12 8.5V20M12 8.5C9 8.5 7 7.5 7 6a2 2 0 0 1 2-2C11 4 12 6 12 8.5C12 6 13 4 15 4a2 2 0 0 1 2 2C17 7.5 15 8.5 12 8.5Z',
});

// Talking
export const MailIcon = icon({ lines: `${box(4, 6, 16, 12.5)}M4.75 7.25L12 13L19.25 7.25` });
export const PhoneIcon = icon({
  lines:
    'M5.5 4.5H8.25L10 8.75L7.9 10.3a11 11 0 0 0 5.8 5.8L15.25 14L19.5 15.75V18.5A1.5 1.5 0 0 1 18 20C10.5 19.5 4.5 13.5 4 6A1.5 1.5 0 0 1 5.5 4.5Z',
});
const BUBBLE =
  'M5.5 5H18.5A1.5 1.5 0 0 1 20 6.5V14.5A1.5 1.5 0 0 1 18.5 16H11.5L7.5 19.5V16H5.5A1.5 1.5 0 0 1 4 14.5V6.5A1.5 1.5 0 0 1 5.5 5Z';
export const SmallCommentIcon = icon({ frame: [16, 16], viewBox: '0 0 24 24', lines: `${BUBBLE}M8 9H16M8 12H13` });
export const MessengerIcon = icon({
  lines: BUBBLE,
  fills: circle(8.25, 10.5, 1.1) + circle(12, 10.5, 1.1) + circle(15.75, 10.5, 1.1),
});
export const ContactSupportIcon = icon({
  lines: `M5 13V11.5a7 7 0 0 1 14 0V13M19 17c0 1.75 -1.5 3 -3.5 3H13${box(4, 12.5, 3.5, 5.5, 1.25)}${box(16.5, 12.5, 3.5, 5.5, 1.25)}`,
});
export const BellIcon = icon({
  lines:
    'M12 4a5.25 5.25 0 0 0-5.25 5.25C6.75 13.5 5.75 15 4.75 16.5H19.25C18.25 15 17.25 13.5 17.25 9.25A5.25 5.25 0 0 0 12 4ZM10 19.25a2.1 2.1 0 0 0 4 0',
});
export const RocketIcon = icon({
  lines: `M9 15C8.5 9.5 11.5 5 19.5 4.5C19 12.5 14.5 15.5 9 15ZM9.2 10.5L5 11L7.5 13.5M13.5 14.8L13 19L10.5 16.5M5 19L7.5 16.5${circle(14.5, 9.5, 1.4)}`,
});

// Pictures
const CAMERA =
  'M4 8.5A1.5 1.5 0 0 1 5.5 7H8L9.5 4.5H14.5L16 7H18.5A1.5 1.5 0 0 1 20 8.5V17.5A1.5 1.5 0 0 1 18.5 19H5.5A1.5 1.5 0 0 1 4 17.5Z';
export const CameraIcon = icon({ lines: CAMERA + circle(12, 12.75, 3.25) });
export const AddPhotoIcon = icon({ lines: `${CAMERA}M12 10V15.5M9.25 12.75H14.75` });
export const GalleryIcon = icon({
  frame: [20, 20],
  viewBox: null,
  color: fixedInk('#000'),
  lineWidth: 1.5,
  lines: `${box(2.5, 3.5, 15, 13)}M3 14L7.25 9L10.75 13M9.5 11.5L12.75 8L17 12.75`,
});

// The helper that reads photos and gives advice
const SPARKS =
  'M16 1C16.4 2.94 17.06 3.6 19 4C17.06 4.4 16.4 5.06 16 7C15.6 5.06 14.94 4.4 13 4C14.94 3.6 15.6 2.94 16 1ZM16 13C16.4 14.94 17.06 15.6 19 16C17.06 16.4 16.4 17.06 16 19C15.6 17.06 14.94 16.4 13 16C14.94 15.6 15.6 14.94 16 13Z';
const SPARKLES = {
  frame: [20, 20] as [number, number],
  viewBox: null,
  lineWidth: 1.5,
  fills: SPARKS,
  lines: 'M8 4.25C8.9 8 10 9.1 13.75 10C10 10.9 8.9 12 8 15.75C7.1 12 6 10.9 2.25 10C6 9.1 7.1 8 8 4.25Z',
};
export const AiIcon = icon({ ...SPARKLES, color: fixedInk(COLOR_MAIN) });
export const AIBlackIcon = icon({ ...SPARKLES, color: ink(COLOR_BLACK) });

// Marks of favour, names and numbers
const STAR = 'M12 4L14.41 9.28L20.18 9.94L15.9 13.87L17.05 19.56L12 16.7L6.95 19.56L8.1 13.87L3.82 9.94L9.59 9.28Z';
export const StarIcon = icon({ lines: STAR });
export const StarFilledIcon = icon({
  fills:
    'M12.00 2.70L14.79 8.76L21.42 9.54L16.52 14.07L17.82 20.61L12.00 17.35L6.18 20.61L7.48 14.07L2.58 9.54L9.21 8.76Z',
});
export const TagIcon = icon({
  lines:
    'M4.5 5.5V11.25L12.6 19.35a1.25 1.25 0 0 0 1.75 0L19.35 14.35a1.25 1.25 0 0 0 0-1.75L11.25 4.5H5.5a1 1 0 0 0-1 1Z',
  fills: circle(8.4, 8.4, 1.3),
});
export const LabelIcon = icon({
  lines: 'M5.5 6.5H14.5L20 12L14.5 17.5H5.5A1.5 1.5 0 0 1 4 16V8A1.5 1.5 0 0 1 5.5 6.5Z',
});
export const LabelBlackIcon = icon({
  frame: [20, 20],
  viewBox: null,
  color: fixedInk('#000'),
  lineWidth: 1.5,
  lines: 'M4 4.75H12.5L17.5 10L12.5 15.25H4A1.5 1.5 0 0 1 2.5 13.75V6.25A1.5 1.5 0 0 1 4 4.75Z',
});
export const LockIcon = icon({ lines: `${box(5.5, 10.5, 13, 9.5)}M8.5 10.5V8a3.5 3.5 0 0 1 7 0V10.5M12 14V16.5` });
export const SocialAppleIcon = icon({
  fills:
    'M12 8.4C13.2 7.5 14.6 7.1 16 7.5C18.4 8.1 19.6 10.3 19.3 13C18.9 16.7 16.7 20 14.4 20C13.5 20 12.9 19.6 12 19.6S10.5 20 9.6 20C7.3 20 5.1 16.7 4.7 13C4.4 10.3 5.6 8.1 8 7.5C9.4 7.1 10.8 7.5 12 8.4ZM12.2 6.4C12.2 4.6 13.4 3.4 15.4 3.2C15.4 5 14.2 6.3 12.2 6.4Z',
});
export const SocialGoogleIcon = icon({ lineWidth: 2.75, lines: 'M17.6 7.2A7.3 7.3 0 1 0 19.3 12H12.75' });

// Drawing on the map
export const DrawShapeIcon = icon({
  viewBox: null,
  color: currentInk,
  lineWidth: 2,
  lines: `${circle(5, 7, 2)}${circle(14, 4, 2)}${circle(20, 11, 2)}${circle(16, 20, 2)}${circle(5, 17, 2)}M6.9 6.4L12.1 4.6M15.3 5.5L18.7 9.5M19.2 12.8L16.8 18.2M14 19.5L6.95 17.5M5 15V9`,
});
export const DrawCircle = icon({
  viewBox: null,
  color: currentInk,
  lineWidth: 2,
  opacity: 0.6,
  lines: circle(12, 12, 9) + circle(12, 12, 0.5),
});
/** A finger that picks something on the map */
export const SelectFieldMapIcon = icon({
  color: currentInk,
  lineWidth: 2,
  opacity: 0.6,
  lines:
    'M8.5 14.5V7.25a1.75 1.75 0 0 1 3.5 0V12L17 13.2a2.25 2.25 0 0 1 1.7 2.5L18 20.5H10.5L6.2 15.6a1.5 1.5 0 0 1 2.3-1.9M5.2 8.5a5.2 5.2 0 1 1 10.1 0',
});
export const CursorSelectIcon = icon({ lines: 'M5 5L19 10.5L13 13L10.5 19ZM13.5 13.5L19 19' });

// Eco zones have a green of their own among the field types
export const EcoZoneIcon = icon({
  color: ink(COLOR_LIGHT_GREEN),
  lines: 'M7.2 16.8C4.8 11 8.5 5 19.5 4.5C19.5 15.5 13 19.2 7.2 16.8ZM4.5 19.5L13.5 10.5',
});
export const FieldIdIcon = icon({
  color: ink(COLOR_BLACK_60),
  lines: 'M9.5 4.5L7.5 19.5M16.5 4.5L14.5 19.5M4.75 9.25H20M4 14.75H19.25',
});

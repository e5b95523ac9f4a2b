// Offered as a whole: whoever draws a new screen finds its icon here.

import { COLOR_BLACK, COLOR_MAIN } from '../theme';
import { fixedInk, icon, ink } from './icon';
import { box, circle, LIVE_AREA } from './shapes';

// What a farm's records are about
/** A seedling on its plot */
const FIELD =
  'M8.4 11.8L4 14.5L12 19.5L20 14.5L15 11.4M12 14.75V8.5M12 10.25C8.5 10.25 6.25 8.25 6.25 4.75C9.75 4.75 12 6.75 12 10.25ZM12 9C12 6 14 4 17.5 4C17.5 7 15.5 9 12 9Z';
export const FieldsIcon = icon({ lines: FIELD });
export const FieldsFocusedIcon = FieldsIcon;
export const FieldsSmallIcon = icon({ frame: [16, 16], viewBox: '0 0 24 24', lines: FIELD });
export const FieldsBigIcon = icon({ viewBox: LIVE_AREA, lines: FIELD });

const TRACTOR = `${circle(8, 15.75, 4)}${circle(17.75, 17.5, 2.25)}M5.5 12.25V5H11.25L13 10.5H19.25V14.75M12 16.5H15.25M4.5 5H12M16.5 10.25V6.75`;
export const JobsIcon = icon({ lines: TRACTOR, fills: circle(8, 15.75, 1.1) });
export const JobsFocusedIcon = JobsIcon;
export const JobsBigIcon = icon({ viewBox: LIVE_AREA, lines: TRACTOR, fills: circle(8, 15.75, 1.1) });

const CRATE =
  'M4 11.5H20V18.5a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1ZM4 15.5H20M5.25 11.25a3.3 3.3 0 0 1 5-4M13.75 7.25a3.3 3.3 0 0 1 5 4M8.6 11.25a3.5 3.5 0 1 1 6.8 0M12 6.6C12 5.5 12.6 4.7 13.75 4.5';
export const HarvestIcon = icon({ lines: CRATE });
export const HarvestFocusedIcon = HarvestIcon;
export const HarvestBigIcon = icon({ viewBox: LIVE_AREA, lines: CRATE });

const STALL =
  'M6 4.5H18L20 9a2.67 2.67 0 0 1-5.33 0a2.67 2.67 0 0 1-5.34 0A2.67 2.67 0 0 1 4 9ZM5.5 12.25V19.5H18.5V12.25M9 19.5V15.5H15V19.5';
export const SalesIcon = icon({ lines: STALL });
export const SalesBigIcon = icon({ viewBox: LIVE_AREA, lines: STALL });
export const SalesManagementIcon = SalesIcon;

export const InventoryIcon = icon({ lines: 'M4 19.5V9.25L12 4.5L20 9.25V19.5M8 19.5V12.5H16V19.5M8 16H16' });
export const HomeIcon = icon({
  viewBox: null,
  color: fixedInk(COLOR_MAIN),
  lineWidth: 1.5,
  lines: `M4.5 10.5L12 4L19.5 10.5V19.5H4.5ZM13.5 19.5V13.5H17V19.5${box(7, 12.75, 3.5, 3.5, 0.5)}`,
});
export const ProductInventoryIcon = icon({
  lines: `${box(8, 4.25, 8, 7.5, 1)}${box(4, 11.75, 8, 7.75, 1)}${box(12, 11.75, 8, 7.75, 1)}M12 4.25V7M8 11.75V14.5M16 11.75V14.5`,
});

// Products, boxes and stock
export const CubeIcon = icon({ lines: 'M12 4L19.25 8V16L12 20L4.75 16V8ZM4.75 8L12 12L19.25 8M12 12V20' });
export const ProductsIcon = icon({
  lines: 'M4.5 9H19.5V18.5a1 1 0 0 1-1 1H5.5a1 1 0 0 1-1-1ZM4.5 9L7 4.5H17L19.5 9M12 4.5V9M9.5 13H14.5',
});
export const ProductsAndTreatments = icon({
  lines:
    'M6.5 20H14a1 1 0 0 0 1-1V13.5L12.5 10.5H8L5.5 13.5V19a1 1 0 0 0 1 1ZM8 10.5V7.25H12.5V10.5M7 7.25V4.5H14L15.5 7.25H12.5M5.5 15.5H15',
  fills: circle(18.5, 4.75, 1) + circle(19.25, 7.75, 1),
});
export const PurchaseIcon = icon({
  frame: [16, 20],
  viewBox: null,
  color: fixedInk(COLOR_MAIN),
  lineWidth: 2,
  lines: 'M1.5 6H14.5L15 17.5A1.5 1.5 0 0 1 13.5 19H2.5A1.5 1.5 0 0 1 1 17.5ZM4.75 9V4.25a3.25 3.25 0 0 1 6.5 0V9',
});
export const RecountIcon = icon({
  frame: [21.2, 16],
  viewBox: null,
  color: fixedInk(COLOR_MAIN),
  lineWidth: 2,
  lines: 'M4.1 8a6.5 6.5 0 0 1 11.6 -4M17.1 8a6.5 6.5 0 0 1 -11.6 4M1.25 5.5L4.1 8.4L7 5.5M14.2 10.5L17.1 7.6L20 10.5',
});
export const RefillIcon = icon({
  lines: 'M5 9.5V18.5a1 1 0 0 0 1 1H18a1 1 0 0 0 1-1V9.5M5 15H19M12 4V11M9 8.25L12 11.25L15 8.25',
});

// Kinds of fields
export const SameRowsIcon = icon({
  lines: box(4, 4, 3.5, 16, 1.75) + box(10.25, 4, 3.5, 16, 1.75) + box(16.5, 4, 3.5, 16, 1.75),
});
export const GreenHouseIcon = icon({
  lines:
    'M4 19.5V13.25a4.25 4.25 0 0 1 8.5 0V19.5ZM8.25 9L13.5 5.5a4.75 4.75 0 0 1 6.5 4.4V16.5L12.5 19.5M16.25 18V11.5a4.5 4.5 0 0 0-4.1-4.45',
});
export const FieldTypeIcon = icon({
  lines:
    'M12 20.25V8.25M12 8.25C10.25 7 10.25 5.25 12 3.75C13.75 5.25 13.75 7 12 8.25ZM12 13C9.25 13 7.25 11.5 7.25 8.5C10 8.5 12 10 12 13ZM12 13C14.75 13 16.75 11.5 16.75 8.5C14 8.5 12 10 12 13ZM12 18C9.25 18 7.25 16.5 7.25 13.5C10 13.5 12 15 12 18ZM12 18C14.75 18 16.75 16.5 16.75 13.5C14 13.5 12 15 12 18Z',
});

// Kinds of work
export const SprayIcon = icon({
  lines: 'M8 4H16V6.75L13.75 9.25H10.25L8 6.75Z',
  fills: [
    [9, 12.5],
    [12, 12.5],
    [15, 12.5],
    [7.25, 16],
    [10.4, 16],
    [13.6, 16],
    [16.75, 16],
    [5.5, 19.5],
    [8.75, 19.5],
    [12, 19.5],
    [15.25, 19.5],
    [18.5, 19.5],
  ]
    .map(([x, y]) => circle(x, y, 0.95))
    .join(''),
});
const SPROUT =
  'M12 18V12.75M12 14.5C12 12.25 10.5 11 8 11C8 13.25 9.5 14.5 12 14.5ZM12 13C12 10.5 13.5 9 16 9C16 11.5 14.5 13 12 13Z';
export const FertilizeIcon = icon({
  lines: `M8 4.5H16L15 7.5C18 9.5 19.25 12.5 19.25 16C19.25 18.5 18 20 16 20H8C6 20 4.75 18.5 4.75 16C4.75 12.5 6 9.5 9 7.5ZM9 7.5H15M12 17.25V14M12 15.5C12 13.5 10.75 12.25 8.75 12.25C8.75 14.25 10 15.5 12 15.5ZM12 14.25C12 12.25 13.25 11 15.25 11C15.25 13 14 14.25 12 14.25Z`,
});
export const FertigateIcon = icon({
  lines: `M12 3.75C8.5 8 5.75 11 5.75 14.25a6.25 6.25 0 0 0 12.5 0C18.25 11 15.5 8 12 3.75Z${SPROUT}`,
});
export const SpadeIcon = icon({
  lines: 'M9 4H15M12 4V13M7.5 12H16.5V15.25C16.5 17.75 14.5 19.5 12 20.5C9.5 19.5 7.5 17.75 7.5 15.25Z',
});
export const HarvestJobIcon = icon({
  lines:
    'M12 8.75C13.25 7.75 14.5 7.4 15.75 7.6C18 8 19.25 10 19.25 12.5C19.25 16.25 17 20 14.5 20C13.5 20 13 19.6 12 19.6S10.5 20 9.5 20C7 20 4.75 16.25 4.75 12.5C4.75 10 6 8 8.25 7.6C9.5 7.4 10.75 7.75 12 8.75ZM12 8.5C12 6.5 11.5 5.25 10.25 4.25M12.5 5.9C13 4.5 14.25 3.9 16 4C15.75 5.5 14.5 6.4 12.5 5.9Z',
});
export const SowPlantIcon = icon({
  frame: [40, 40],
  viewBox: null,
  extras: [
    { d: circle(20, 20, 20), fill: '#83D7AF', fillOpacity: 0.5 },
    {
      d: 'M20 22C15.5 18.5 15.5 12.5 20 8C24.5 12.5 24.5 18.5 20 22ZM18.9 24.25C13.5 25 9.5 21.5 9 15.5C14.5 15.75 18.5 19 18.9 24.25ZM21.1 24.25C26.5 25 30.5 21.5 31 15.5C25.5 15.75 21.5 19 21.1 24.25ZM18.9 25.5H21.1V31H18.9Z',
      fill: '#066C4B',
    },
  ],
});
export const TankMixIcon = icon({
  frame: [16, 20],
  viewBox: null,
  color: ink(COLOR_BLACK),
  lineWidth: 2,
  lines:
    'M1 1V7H9.5V9.5H14V3H5V1ZM11.75 12.75C10.2 14.6 9.5 15.75 9.5 16.9a2.25 2.25 0 0 0 4.5 0C14 15.75 13.3 14.6 11.75 12.75Z',
});
export const SafeSprayingIcon = icon({
  lines:
    'M12 4L19 6.5V11.5C19 15.75 16.25 18.75 12 20.25C7.75 18.75 5 15.75 5 11.5V6.5ZM12 8.5C10.25 10.6 9.4 11.9 9.4 13.1a2.6 2.6 0 0 0 5.2 0C14.6 11.9 13.75 10.6 12 8.5Z',
});

// Pests and diseases
const BEETLE =
  'M7.5 12a4.5 3.25 0 0 1 9 0V15.25a4.5 4.75 0 0 1-9 0ZM9 9.25a3 3 0 0 1 6 0M12 9V20M7.5 13.75H4M16.5 13.75H20M7.9 10.75L5 8.75M16.1 10.75L19 8.75M8 17L5.25 19M16 17L18.75 19M10 6.5L8.5 4.25M14 6.5L15.5 4.25';
export const CauseIcon = icon({ lines: BEETLE });
export const CausesIcon = CauseIcon;
export const CausesFilledIcon = icon({
  lines:
    'M7.9 10.75L5 8.75M16.1 10.75L19 8.75M7.5 13.75H4M16.5 13.75H20M8 17L5.25 19M16 17L18.75 19M10 6.5L8.5 4.25M14 6.5L15.5 4.25',
  fills:
    'M8.1 9a3.95 3.95 0 0 1 7.8 0A5.6 4.5 0 0 1 17.4 12V15.25a5.4 5.6 0 0 1-10.8 0V12A5.6 4.5 0 0 1 8.1 9ZM11.4 11.5V18.5H12.6V11.5Z',
});
export const CauseBlackIcon = icon({
  frame: [20, 20],
  viewBox: null,
  color: fixedInk('#000'),
  lineWidth: 1.5,
  lines:
    'M6 10a4 3 0 0 1 8 0V12.75a4 4.25 0 0 1-8 0ZM7.35 7.5a2.65 2.65 0 0 1 5.3 0M10 7.25V17M6 11.5H2.75M14 11.5H17.25M6.4 8.9L3.75 7M13.6 8.9L16.25 7M6.5 14.5L4 16.25M13.5 14.5L16 16.25M8.25 5.1L7 3M11.75 5.1L13 3',
});

// The stages of a plant's season
const TWIG = 'M12 20V14';
export const HibernationIcon = icon({
  lines: 'M12 4V20M5.1 8L18.9 16M18.9 8L5.1 16M9.9 5.25L12 7.25L14.1 5.25M9.9 18.75L12 16.75L14.1 18.75',
});
export const GrowthStartIcon = icon({ lines: `${TWIG}M12 14C8.75 11.75 8.5 7.75 12 4C15.5 7.75 15.25 11.75 12 14Z` });
export const BudBurstIcon = icon({
  lines: `${TWIG}M12 14C8.25 13 6.25 9.5 7.5 5.5C10.5 7 12 10 12 14ZM12 14C15.75 13 17.75 9.5 16.5 5.5C13.5 7 12 10 12 14Z`,
});
export const LeafOutIcon = icon({
  lines:
    'M12 20V10.5M12 14.5C12 10.75 9 8.25 4.25 8.25C4.25 12 7.25 14.5 12 14.5ZM12 11C12 7 15 4.5 19.75 4.5C19.75 8.5 16.75 11 12 11Z',
});
export const FloweringIcon = icon({
  lines:
    'M10.12 6.91A2.4 2.4 0 1 1 13.88 6.91A2.4 2.4 0 1 1 15.04 10.49A2.4 2.4 0 1 1 12 12.7A2.4 2.4 0 1 1 8.96 10.49A2.4 2.4 0 1 1 10.12 6.91ZM12 13V20M12 18.5C12 16.75 13.25 15.75 15.5 15.75',
  fills: circle(12, 9.5, 1.25),
});
export const RipeningIcon = icon({
  lines: `${circle(7.75, 16.25, 3.5)}${circle(16.25, 15.25, 3.5)}M8.25 12.75C8.75 9 10.5 6.25 13.5 4.25C13.25 7.5 14 10 15.5 11.75M13.5 4.5C15.5 3.9 17.75 4.5 19 6.25C17 7.25 14.75 6.5 13.5 4.5Z`,
});
export const LeafColorationIcon = icon({
  fills:
    'M20.4 3.6C20.4 16.5 13.6 20.2 7.7 17.9L5.1 20.1A.9 .9 0 0 1 3.9 18.9L6.2 16.4C3.8 10 7.8 4 20.4 3.6ZM8.4 12.9L15.6 6.4C10.6 7.4 8.1 9.7 8.4 12.9Z',
});
export const LeafFallIcon = icon({
  lines:
    'M10 14.25C8.25 9.5 11.25 5 20 4.5C20 13 14.75 16 10 14.25ZM7.75 16.5L15 9.25M4.5 8V11M4.25 14.5V15.5M8.5 20H13',
});

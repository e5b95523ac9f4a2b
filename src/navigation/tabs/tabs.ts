import type { UserLocation } from '@/core/currentFarm';
import { isManagement } from '@/core/currentFarm/permissions';
import { AccountRoleEnum, LocationTypeEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';
import {
  DashboardIcon,
  FieldsFocusedIcon,
  HarvestIcon,
  HoursIcon,
  InventoryIcon,
  JobsIcon,
  NotesFocusedIcon,
  ProductInventoryIcon,
  SalesIcon,
} from '@/ui/icons';
import type { Icon } from '@/ui/icons/icon';
import type { TabName } from '../routes';

export type Tab = {
  name: TabName;
  label: TextKey;
  Icon: Icon;
  /** The unseen records that put a dot under the tab. */
  marks?: 'jobIds' | 'harvestIds' | 'fieldNoteIds' | 'timesheetIds';
  /** Has a dot in the "More" menu too. */
  isMarkedInMenu?: boolean;
  /** Shows nothing, and takes no press, before the farm has a field. */
  needsFields?: boolean;
  isFor?: (role: AccountRoleEnum, type: LocationTypeEnum) => boolean;
};

const forManagement = (role: AccountRoleEnum) => isManagement(role);

/** In the order of the bar. What doesn't fit there goes into the "More" menu. */
const tabs: Tab[] = [
  { name: 'Fields', label: 'fields.tabName', Icon: FieldsFocusedIcon },
  { name: 'Jobs', label: 'jobs.tabName', Icon: JobsIcon, marks: 'jobIds', needsFields: true },
  {
    name: 'CuadernoDashboard',
    label: 'spain.labels.cuaderno',
    Icon: DashboardIcon,
    isFor: (role, type) => isManagement(role) && type === LocationTypeEnum.SIEX,
  },
  {
    name: 'Harvest',
    label: 'harvest.tabName',
    Icon: HarvestIcon,
    marks: 'harvestIds',
    isMarkedInMenu: true,
    needsFields: true,
    isFor: forManagement,
  },
  {
    name: 'Notes',
    label: 'notes.tabName',
    Icon: NotesFocusedIcon,
    marks: 'fieldNoteIds',
    isMarkedInMenu: true,
    needsFields: true,
  },
  {
    name: 'ProductInventory',
    label: 'productInventory.shortTabName',
    Icon: ProductInventoryIcon,
    isFor: forManagement,
  },
  {
    name: 'Hours',
    label: 'timesheets.tabName',
    Icon: HoursIcon,
    marks: 'timesheetIds',
    isFor: (role) => role !== AccountRoleEnum.Advisor,
  },
  { name: 'Sales', label: 'sales.tabName', Icon: SalesIcon, isFor: forManagement },
  { name: 'Storage', label: 'inventory.tabName', Icon: InventoryIcon, isFor: forManagement },
];

/** Two on each side of the create button. */
const PLACES_IN_BAR = 4;

/** The tabs that a member has on a farm: those in the bar, and those behind its last place, "More". */
export function getTabs({ relation, type }: Pick<UserLocation, 'relation' | 'type'>): { bar: Tab[]; menu: Tab[] } {
  const own = tabs.filter(({ isFor }) => !isFor || isFor(relation, type));
  const count = own.length > PLACES_IN_BAR ? PLACES_IN_BAR - 1 : PLACES_IN_BAR;
  return { bar: own.slice(0, count), menu: own.slice(count) };
}

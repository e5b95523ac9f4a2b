import { AccountRoleEnum } from '@/core/schema/enums';
import {
  CauseIcon,
  CheckCircleBigIcon,
  CloudSunIcon,
  CustomersIcon,
  DataSharing,
  DocumentBigIcon,
  IrrigationIcon,
  ProductsAndTreatments,
  ProductsIcon,
  SettingsIcon,
  TeamsIcon,
  TimeIcon,
  ToolIcon,
  UsersIcon,
  ValveSettingsIcon,
  WriteIcon,
  type Icon,
} from '@/ui/icons';
import type { RouteName } from '@/ui/navigation';

export type Entry = {
  Icon: Icon;
  route: RouteName;
  /** Where Spanish registry farms go instead */
  registryRoute?: RouteName;
  /** Its screen needs the farm's whole record. */
  needsFarm?: true;
};

/** What can be set up on a farm. Titles and descriptions stand in the dictionary under the same names. */
export const ENTRIES = {
  productsAndTreatments: { Icon: ProductsAndTreatments, route: 'NewProductSettings' },
  causes: { Icon: CauseIcon, route: 'CauseSettings', registryRoute: 'GovernmentCauses' },
  teams: { Icon: TeamsIcon, route: 'TeamsSettings' },
  time: { Icon: TimeIcon, route: 'TimeSettings' },
  customers: { Icon: CustomersIcon, route: 'CustomersSettings' },
  equipment: { Icon: ToolIcon, route: 'EquipmentSettings' },
  boxes: { Icon: ProductsIcon, route: 'BoxSettings' },
  farmInfo: { Icon: SettingsIcon, route: 'CreateLocation', needsFarm: true },
  weatherStations: { Icon: CloudSunIcon, route: 'WeatherStationsSettings', needsFarm: true },
  members: { Icon: UsersIcon, route: 'ManageMembers' },
  customJobTypes: { Icon: CheckCircleBigIcon, route: 'CustomJobTypesSettings' },
  noteLabels: { Icon: WriteIcon, route: 'LabelsSettings' },
  irrigationZone: { Icon: IrrigationIcon, route: 'IrrigationZone' },
  reports: { Icon: DocumentBigIcon, route: 'Reports' },
  valves: { Icon: ValveSettingsIcon, route: 'ValvesSettingsList' },
  dataSharing: { Icon: DataSharing, route: 'DataSharingSettings' },
} satisfies Record<string, Entry>;

export type EntryName = keyof typeof ENTRIES;

type Features = { timesheets: boolean; sales: boolean };
type Section = {
  id:
    | 'myLibraries'
    | 'cropProtection'
    | 'teamsAndTimesheets'
    | 'sales'
    | 'material'
    | 'irrigation'
    | 'analysis'
    | 'myFarm';
  entries: EntryName[];
  /** Shown only where the farm has it */
  feature?: keyof Features;
};

const TEAMS: Section = { id: 'teamsAndTimesheets', entries: ['teams', 'time'], feature: 'timesheets' };

const MANAGEMENT: Section[] = [
  { id: 'cropProtection', entries: ['productsAndTreatments', 'causes'] },
  TEAMS,
  { id: 'sales', entries: ['customers'], feature: 'sales' },
  { id: 'material', entries: ['equipment', 'boxes'] },
  { id: 'irrigation', entries: ['irrigationZone', 'valves'] },
  { id: 'analysis', entries: ['reports'] },
  {
    id: 'myFarm',
    entries: ['farmInfo', 'weatherStations', 'members', 'customJobTypes', 'noteLabels', 'dataSharing'],
  },
];

const OTHER_ROLES: Partial<Record<AccountRoleEnum, Section[]>> = {
  [AccountRoleEnum.Advisor]: [
    { id: 'myLibraries', entries: ['productsAndTreatments', 'causes', 'noteLabels', 'customJobTypes'] },
    { id: 'myFarm', entries: ['farmInfo'] },
  ],
  [AccountRoleEnum.Driver]: [TEAMS, { id: 'myFarm', entries: ['farmInfo', 'noteLabels'] }],
};

export const getSections = (role: AccountRoleEnum, features: Features): Section[] =>
  (OTHER_ROLES[role] ?? MANAGEMENT).filter(({ feature }) => !feature || features[feature]);

import type { ComponentProps } from 'react';
import type { UserPermissions } from '@/core/currentFarm';
import type { Translate, TextKey } from '@/i18n';
import type { ClockIn } from '@/farm/timesheets/clockIns';
import { formatDuration } from '@/farm/timesheets/durations';
import { differenceInMinutesOnly } from '@/lib/dates';
import type { Region } from '@/lib/geometry';
import { FieldsBigIcon, HarvestBigIcon, InventoryIcon, JobsBigIcon, NotesBigIcon, SalesBigIcon } from '@/ui/icons';
import type { Icon } from '@/ui/icons/icon';
import type { AppNavigation } from '@/ui/navigation';
import { ClockIcon, ClockInIcon, ClockOutIcon } from './icons';

/** What the first screens of the flows are told. */
type Opener = {
  navigation: AppNavigation;
  t: Translate;
  isSiexFarm: boolean;
  /** Where the fields map was last looked at */
  mapRegion: Region | null;
  openClockIns: ClockIn[];
};

export type Entry = {
  title: TextKey;
  Icon: Icon;
  iconProps?: ComponentProps<Icon>;
  isFor?: (permissions: UserPermissions) => boolean;
  open: (opener: Opener) => void;
};

const entries: Entry[] = [
  {
    title: 'createModal.field.title',
    Icon: FieldsBigIcon,
    isFor: ({ canCreateField }) => canCreateField,
    open: ({ navigation, mapRegion }) => navigation.navigate('DrawField', { mapRegion }),
  },
  {
    title: 'createModal.job.title',
    Icon: JobsBigIcon,
    isFor: ({ canCreateJob, canRecommendJob }) => canCreateJob || canRecommendJob,
    open: ({ navigation, isSiexFarm }) => navigation.navigate(isSiexFarm ? 'SelectSIEXJobType' : 'SelectJobType', {}),
  },
  {
    title: 'createModal.note.title',
    Icon: NotesBigIcon,
    open: ({ navigation, t }) =>
      navigation.navigate('SelectFieldStep', {
        title: t('notes.edit.selectField'),
        multiple: false,
        actionButton: {
          title: t('labels.next'),
          onPress: ([field]) =>
            navigation.navigate('CreateNoteAI', { field, onDone: () => navigation.navigate('Notes') }),
        },
      }),
  },
  {
    title: 'createModal.harvest.title',
    Icon: HarvestBigIcon,
    isFor: ({ canViewHarvest }) => canViewHarvest,
    open: ({ navigation }) => navigation.navigate('RegisterHarvest', {}),
  },
  {
    title: 'createModal.sale.title',
    Icon: SalesBigIcon,
    isFor: ({ canManageFarm }) => canManageFarm,
    open: ({ navigation }) => navigation.navigate('RegisterSale'),
  },
  {
    title: 'createModal.productInventory.title',
    Icon: InventoryIcon,
    iconProps: { width: 24, height: 27, viewBox: '3 3 18 18' },
    isFor: ({ canManageFarm }) => canManageFarm,
    open: ({ navigation }) => navigation.navigate('SelectInventoryMovementType'),
  },
];

const clockOut: Entry = {
  title: 'timesheets.createModal.clockOut.title',
  Icon: ClockOutIcon,
  open: ({ navigation, openClockIns }) => navigation.navigate('SubmitTimesheet', { clockIns: openClockIns }),
};

const timesheetEntries: Entry[] = [
  {
    title: 'timesheets.createModal.clockIn.title',
    Icon: ClockInIcon,
    open: ({ navigation }) => navigation.navigate('ClockIn'),
  },
  clockOut,
  {
    title: 'timesheets.createModal.submitTimesheet.title',
    Icon: ClockIcon,
    open: ({ navigation }) => navigation.navigate('SubmitTimesheet', {}),
  },
];

/** What a member can add to the farm, in the two sections of the menu. The second one is empty for an advisor. */
export function getCreateEntries(permissions: UserPermissions, isClockedIn: boolean) {
  return {
    entries: entries.filter(({ isFor }) => !isFor || isFor(permissions)),
    timesheetEntries: permissions.canViewTimesheet
      ? timesheetEntries.filter((entry) => entry !== clockOut || isClockedIn)
      : [],
  };
}

/** "1h 5m" since the clock-in */
export const getTimeSince = ({ startTime }: Pick<ClockIn, 'startTime'>, now: Date, t: Translate): string =>
  formatDuration(t, differenceInMinutesOnly(now, new Date(startTime)), true);

/**
 * What navigation uses of pieces that are not built yet, with the least that stands for them. Each leaves as soon as
 * its own piece is there.
 */
import { emptyArr, noop } from '@/lib/values';
import { JobRunStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { AppText } from '@/ui/AppText';
import { PlusBigIcon } from '@/ui/icons';
import type { Icon } from '@/ui/icons/icon';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_87, COLOR_MAIN, COLOR_WHITE, elevation } from '@/ui/theme';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';

// src/notifications
export type UnseenItems = {
  hasUpdates: boolean;
  totalCount: number;
  jobIds: string[];
  fieldNoteIds: string[];
  harvestIds: string[];
  timesheetIds: string[];
};
export const useUnseenItems = (_farmId?: string): UnseenItems | undefined => undefined;
export const useHasNotificationsAtOtherLocations = (): boolean => false;
export const useNotificationControls = () => ({ fetchUpdates: noop });

// src/farm/timesheets
export type ClockIn = { id: string; startTime: string; endTime?: string | null };
export const useClockInsForToday = (_skip?: boolean): ClockIn[] => emptyArr;

// src/ui/floatingButtons
export const FAB_PRIMARY_BUTTON_SIZE = 56;
export const PrimaryButton = ({
  Icon = PlusBigIcon,
  inverse,
  style,
  ...rest
}: TouchableProps & { Icon?: Icon; inverse?: boolean }) => (
  <Touchable
    {...rest}
    style={[
      {
        position: 'absolute',
        width: 56,
        height: 56,
        borderRadius: 28,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: inverse ? COLOR_WHITE : COLOR_MAIN,
        ...elevation(6),
      },
      style,
    ]}
  >
    <Icon color={inverse ? COLOR_BLACK_87 : COLOR_WHITE} />
  </Touchable>
);

// The running job
type RunningJob = {
  job: { id: string; jobType: JobTypeEnum } | null;
  run?: { status: JobRunStatusEnum } | null;
  stats: { trackedTime: number; trackingTime: number };
};
const noJob: RunningJob = { job: null, stats: { trackedTime: 0, trackingTime: 0 } };
export const useJobTrackingStore = <Part,>(select: (state: RunningJob) => Part): Part => select(noJob);

// src/ui/people
export const UserPic = ({
  user,
  size = 24,
}: {
  user: { firstName?: string | null; lastName?: string | null };
  size?: number;
}) => (
  <CenterView style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: '#3a7d5c' }}>
    <AppText weight="bold" style={{ color: COLOR_WHITE, fontSize: size / 2.4 }}>
      {`${user.firstName?.[0] ?? ''}${user.lastName?.[0] ?? ''}`.toUpperCase()}
    </AppText>
  </CenterView>
);
export const formatUserName = (firstName?: string | null, lastName?: string | null, email?: string | null) =>
  `${firstName ?? ''} ${lastName ?? ''}`.trim() || email || '';

// src/farm/registries
export const authCastillaLeonStore = { getState: () => ({ resetStore: noop }) };

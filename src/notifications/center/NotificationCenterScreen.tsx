import { useQuery } from '@apollo/client/react';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useLocation } from '@/core/currentFarm';
import { usePagedList } from '@/core/graphql/usePagedList';
import { useProfile } from '@/core/profile';
import { usePrePromptControls } from '@/core/prompts';
import { SortDirectionEnum } from '@/core/schema/enums';
import { useNamedFields } from '@/farm/fields/useNamedFields';
import { useJobNavigator } from '@/farm/jobs';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { PagedList } from '@/ui/feedback/PagedList';
import { useNotificationControls } from '../NotificationProvider';
import { GET_NOTIFICATIONS } from './documents';
import { NotificationItem } from './NotificationItem';
import { describeNotification, getField } from './rows';

const NOTIFICATIONS_PAGE_SIZE = 10;
const NOTIFICATIONS_DEFAULT_SORT = { field: 'createdAt', direction: SortDirectionEnum.Desc };

function useNotificationsPaginated(locationId: string) {
  const { currentLocale: locale } = useIntl();
  const pageInput = { sortBy: [NOTIFICATIONS_DEFAULT_SORT], offset: 0, limit: NOTIFICATIONS_PAGE_SIZE };
  const query = useQuery(GET_NOTIFICATIONS, { variables: { locationId, pageInput, locale } });
  return usePagedList(query, (data) => data.getNotifications, 'errors.getNotifications.message');
}

/** Once the list is left, everything on the farm counts as seen. */
function useMarkAllOnLeaving(farmId: string) {
  const isFocused = useIsFocused();
  const { fetchUpdates, markEverythingAsSeen } = useNotificationControls();
  useEffect(() => {
    if (!isFocused) return;
    fetchUpdates(); // else what came since the last time would be new again after it was read here
    return () => markEverythingAsSeen(farmId);
  }, [isFocused, farmId, fetchUpdates, markEverythingAsSeen]);
}

/** What others did on the farm, the newest first. */
export function NotificationCenterScreen({ navigation }: ScreenProps<'NotificationCenter'>) {
  const { t } = useIntl();
  const { id: farmId } = useLocation();
  const { id: userId } = useProfile();
  const openJob = useJobNavigator(navigation);
  const list = useNotificationsPaginated(farmId);
  const fieldMap = useNamedFields(list.rows.map(getField));
  const { showPrePromptWhenFarmerOpensNotificationCenter: askForPush } = usePrePromptControls();
  useEffect(askForPush, [askForPush]);
  useMarkAllOnLeaving(farmId);

  const rows = list.rows.flatMap((notification) => {
    const row = describeNotification(notification, { t, userId, fieldMap, navigation, openJob });
    return row ? { ...notification, row } : [];
  });
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <AppHeader title={t('notificationCenter.title')} />
      <PagedList
        list={{ ...list, rows }}
        loadingText={t('notificationCenter.loadingText')}
        empty={t('notificationCenter.emptyText')}
        renderRow={(notification) => <NotificationItem {...notification} />}
      />
    </SafeScreenContainer>
  );
}

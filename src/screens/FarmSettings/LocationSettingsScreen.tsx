import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useLocation, useLocationPermissions, useLocationsContext, useLocationSwitcherStore } from '@/core/currentFarm';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields';
import { useLocationMembers } from '@/farm/members/data';
import { useIntl } from '@/i18n';
import { useHasNotificationsAtOtherLocations } from '@/notifications';
import { NotificationBadge } from '@/ui/feedback/NotificationBadge';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { GripIcon } from '@/ui/icons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import { COLOR_BLACK_87 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { CheckList } from './checkList/CheckList';
import { SettingsMenu } from './SettingsMenu';

/** All that can be set up on the current farm, and the way to the user's other farms */
export function LocationSettingsScreen() {
  const openSwitcher = useLocationSwitcherStore((store) => store.onLocationSwitcherOpen);
  const pull = useRefresh();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={useLocation().name}
        onTitlePress={openSwitcher}
        headerRight={<FarmsButton onPress={openSwitcher} />}
      />
      <ScrollView refreshControl={<RefreshControl {...pull} />}>
        <CheckList />
        <View style={COLUMN}>
          <SettingsMenu />
        </View>
      </ScrollView>
    </SafeScreenContainer>
  );
}

/** What is held stays where something can't be read. */
function useRefresh() {
  const farms = useLocationsContext();
  const { canManageFarm } = useLocationPermissions();
  const members = useLocationMembers();
  const fields = useFieldsBasedOnRoleQuery();
  return usePull(() => {
    readAgainInFront(); // how far the setup has come
    return Promise.allSettled([farms?.refetchUserLocations(), canManageFarm && members.refetch(), fields.refetch()]);
  });
}

function FarmsButton({ onPress }: { onPress: () => void }) {
  const { t } = useIntl();
  const hasNewsElsewhere = useHasNotificationsAtOtherLocations();
  return (
    <Touchable
      accessibilityLabel={t('location.locationPicker.title')}
      hitSlop={hitSlop(18, 20, 18, 40)}
      onPress={onPress}
      style={styles.farms}
    >
      <GripIcon width={20} height={20} color={COLOR_BLACK_87} />
      {hasNewsElsewhere && <NotificationBadge style={styles.news} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  farms: { marginRight: 16 },
  news: { position: 'absolute', top: -4, right: -4 },
});

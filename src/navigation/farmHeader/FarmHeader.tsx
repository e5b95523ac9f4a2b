import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocationsContext, useLocationSwitcherStore } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { useHasNotificationsAtOtherLocations, useUnseenItems } from '@/notifications';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { BaseHeader, type BaseHeaderProps } from '@/ui/headers/BaseHeader';
import { BellIcon, ChevronDownIcon, SettingsIcon } from '@/ui/icons';
import { NotificationBadge } from '@/ui/feedback/NotificationBadge';
import { COLOR_BLACK_87 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';
import { useAppNavigation } from '@/ui/navigation';
import { useIsCramped } from '@/ui/windowSize';
import { getBadgeText } from './badgeText';
import { ProfileMenu } from './ProfileMenu';

/** The header of the tabs: which farm this is and the way to another; its settings, its news and the user's profile. */
export const FarmHeader = (props: BaseHeaderProps) => (
  <BaseHeader
    headerLeft={<FarmName />}
    headerRight={
      <View style={styles.buttons}>
        <LocationMenu />
        <NotificationsBell />
        <ProfileMenu />
      </View>
    }
    {...props}
  />
);

/** Of the three at the other end */
const BUTTONS_WIDTH = 132;

function FarmName() {
  const { t } = useIntl();
  const { width } = useWindowDimensions();
  const isCramped = useIsCramped();
  const farm = useLocationsContext()?.userLocation;
  const openSwitcher = useLocationSwitcherStore((store) => store.onLocationSwitcherOpen);
  const hasNewsElsewhere = useHasNotificationsAtOtherLocations();
  return (
    <Touchable
      onPress={openSwitcher}
      hitSlop={hitSlop(12, 0, 12, 12)}
      accessibilityHint={t('location.locationPicker.title')}
      style={[styles.farm, { width: Math.min(width / 2, width - BUTTONS_WIDTH) }]} // over the middle of the header, which is empty
    >
      <AppText {...BAR_TEXT} numberOfLines={isCramped ? 2 : 1} adjustsFontSizeToFit style={styles.name}>
        {farm?.name}
      </AppText>
      {!isCramped && <ChevronDownIcon width={24} height={24} color={COLOR_BLACK_87} />}
      {hasNewsElsewhere && <NotificationBadge style={styles.dot} />}
    </Touchable>
  );
}

const HeaderButton = (props: TouchableProps) => <Touchable hitSlop={hitSlop(8, 0)} {...props} style={styles.button} />;

function LocationMenu() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  return (
    <HeaderButton
      accessibilityLabel={t('location.farmSettings.title')}
      onPress={() => navigation.navigate('LocationSettings')}
    >
      <SettingsIcon color={COLOR_BLACK_87} />
    </HeaderButton>
  );
}

function NotificationsBell() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const count = getBadgeText(useUnseenItems(useLocationsContext()?.userLocation?.id)?.totalCount);
  return (
    <HeaderButton
      accessibilityLabel={`${t('notificationCenter.title')} ${count}`}
      onPress={() => navigation.navigate('NotificationCenter')}
    >
      <BellIcon color={COLOR_BLACK_87} />
      {!!count && <NotificationBadge number={count} style={styles.count} />}
    </HeaderButton>
  );
}

const styles = StyleSheet.create({
  farm: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 16 },
  name: { flexShrink: 1, fontSize: 18 },
  dot: { marginLeft: 4 },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  count: { position: 'absolute', top: 4, right: 4 },
});

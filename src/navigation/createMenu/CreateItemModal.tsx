import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocationPermissions, useLocationTypeCheck } from '@/core/currentFarm';
import { useOpenClockIns } from '@/farm/timesheets/clockIns';
import { getFirstToClockOut } from '@/farm/timesheets/days';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { useIntl } from '@/i18n';
import { FAB_PRIMARY_BUTTON_SIZE } from '@/ui/controls/floatingButtons';
import { getFieldsMapRegion } from '@/ui/fieldsMapRegion';
import { CloseIcon } from '@/ui/icons';
import { COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { useAppNavigation } from '@/ui/navigation';
import { WindowLayer } from '@/ui/overlays/WindowLayer';
import { CreateItemButton } from '../tabs/CreateItemButton';
import { useTabBarHeight } from '../tabs/sizes';
import { type Entry, getCreateEntries, getTimeSince } from './entries';
import { ListItem, ListLabel } from './ListItem';

type CreateItemModalProps = { visible: boolean; onRequestClose: () => void };

/** All that a member can add to the farm, over the whole window. */
export const CreateItemModal = ({ visible, onRequestClose }: CreateItemModalProps) => (
  <WindowLayer visible={visible} animationType="slide" onRequestClose={onRequestClose}>
    <SafeAreaProvider>
      <Menu onClose={onRequestClose} />
    </SafeAreaProvider>
  </WindowLayer>
);

function Menu({ onClose }: { onClose: () => void }) {
  const { t } = useIntl();
  const insets = useSafeAreaInsets();
  const barHeight = useTabBarHeight();
  const navigation = useAppNavigation();
  const permissions = useLocationPermissions();
  const { isSIEXLocation } = useLocationTypeCheck();
  const now = useCurrentDate();
  const openClockIns = getFirstToClockOut(useOpenClockIns(!permissions.canViewTimesheet), now);
  const { entries, timesheetEntries } = getCreateEntries(permissions, openClockIns.length > 0);

  const renderEntry = ({ title, Icon, iconProps, open }: Entry) => (
    <ListItem
      key={title}
      title={t(title, { duration: openClockIns[0] && getTimeSince(openClockIns[0], now, t) })}
      icon={<Icon color={COLOR_WHITE} {...iconProps} />}
      onPress={() => {
        onClose();
        requestAnimationFrame(() =>
          open({
            navigation,
            t,
            isSiexFarm: isSIEXLocation,
            mapRegion: getFieldsMapRegion(navigation.getState()),
            openClockIns,
          }),
        );
      }}
    />
  );
  return (
    <View style={[styles.menu, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      {/* Ends above the cross, which would lie over the entries of a phone held sideways. */}
      <ScrollView
        contentContainerStyle={styles.list}
        style={{ marginBottom: barHeight + FAB_PRIMARY_BUTTON_SIZE / 2 + 8 }}
      >
        <View style={styles.column}>
          <ListLabel label={t('createModal.sectionLabel')} />
          {entries.map(renderEntry)}
          {timesheetEntries.length > 0 && (
            <ListLabel label={t('timesheets.createModal.sectionLabel')} style={styles.secondLabel} />
          )}
          {timesheetEntries.map(renderEntry)}
        </View>
      </ScrollView>
      <CreateItemButton inverse Icon={CloseIcon} accessibilityLabel={t('labels.close')} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: COLOR_MAIN },
  list: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  column: { width: '100%', maxWidth: 528, paddingHorizontal: 24 },
  secondLabel: { marginTop: 16 },
});

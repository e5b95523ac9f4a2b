import { CommonActions } from '@react-navigation/native';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  useLocation,
  useLocationPermissions,
  useLocationQuery,
  useLocationTypeCheck,
  useSalesEnabled,
  useTimesheetEnabled,
} from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { SettingsLink } from '@/ui/controls/SettingsLink';
import { Divider } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87, COLOR_TEXT_LIGHT } from '@/ui/theme';
import { ENTRIES, getSections, type Entry, type EntryName } from './entries';

/** The ways to everything that can be set up on the farm; which ones, follows from the user's role. */
export function SettingsMenu() {
  const { t } = useIntl();
  const features = { timesheets: useTimesheetEnabled(), sales: useSalesEnabled() };
  const openEntry = useOpenEntry();
  return getSections(useLocation().relation, features).map(({ id, entries }, index) => (
    <Fragment key={id}>
      {index > 0 && <Divider style={styles.divider} />}
      <View style={styles.section}>
        <AppText accessibilityRole="header" style={styles.title}>
          {t(`location.farmSettings.${id}`)}
        </AppText>
        {entries.map((name) => {
          const { Icon } = ENTRIES[name];
          const open = openEntry(name);
          return (
            <SettingsLink
              key={name}
              icon={<Icon color={COLOR_BLACK_87} />}
              text={t(`location.farmSettings.${name}`)}
              description={t(`location.farmSettings.${name}Description`)}
              disabled={!open}
              onPress={open}
            />
          );
        })}
      </View>
    </Fragment>
  ));
}

/** What a press on an entry does; nothing as long as the farm's record is missing that its screen needs. */
function useOpenEntry() {
  const navigation = useAppNavigation();
  const { isSIEXLocation } = useLocationTypeCheck();
  const { canManageFarm } = useLocationPermissions();
  const farm = useLocationQuery({ skip: false, fetchPolicy: 'cache-and-network' }).data?.location;
  return (name: EntryName) => {
    const { route, registryRoute, needsFarm }: Entry = ENTRIES[name];
    if (needsFarm && !farm) return undefined;
    const target = (isSIEXLocation && registryRoute) || route;
    const params = name === 'farmInfo' ? { location: farm, isDisableEditing: !canManageFarm } : undefined;
    return () => navigation.dispatch(CommonActions.navigate(target, params));
  };
}

const styles = StyleSheet.create({
  section: { paddingTop: 16, paddingBottom: 14 },
  title: { marginBottom: 10, paddingHorizontal: 16, fontSize: 14, lineHeight: 18, color: COLOR_TEXT_LIGHT },
  divider: { marginHorizontal: 16 },
});

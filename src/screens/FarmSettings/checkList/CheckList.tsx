import { StyleSheet, View } from 'react-native';
import { useAreaFormatter, useLocationPermissions, useLocationTypeCheck } from '@/core/currentFarm';
import { useFarmSize } from '@/farm/fields/data';
import { useLocationMembers } from '@/farm/members/data';
import { countMembers } from '@/farm/members/logic';
import { SiexSyncButton } from '@/farm/registries/SiexSyncButton';
import { useIntl } from '@/i18n';
import { StatsCard } from '@/ui/charts/statsCards/StatsCards';
import { COLUMN } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_4 } from '@/ui/theme';
import { FarmSetupProgressBar } from './FarmSetupProgressBar';

/** The farm in three figures, and how far its setup has come */
export function CheckList() {
  const { t } = useIntl();
  const { isSIEXLocation } = useLocationTypeCheck();
  const { canManageFarm } = useLocationPermissions();
  const { fieldCount, areaSize } = useFarmSize();
  const { data } = useLocationMembers();
  const stats = [
    { label: t('location.farmSettings.checkList.fields'), labelValue: String(fieldCount) },
    { label: t('location.farmSettings.checkList.area'), labelValue: useAreaFormatter()(areaSize) },
    { label: t('location.farmSettings.members'), labelValue: data ? String(countMembers(data.members)) : '-' },
  ];
  return (
    <View style={styles.band}>
      <View style={COLUMN}>
        <StatsCard stats={stats} />
        <View style={styles.cards}>
          {isSIEXLocation && <SiexSyncButton />}
          {canManageFarm && <FarmSetupProgressBar />}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    paddingTop: 12,
    paddingBottom: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_BLACK_4,
  },
  cards: { gap: 8, paddingTop: 8, paddingHorizontal: 16 },
});

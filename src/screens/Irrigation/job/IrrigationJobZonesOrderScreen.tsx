import { useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { useIntl } from '@/i18n';
import { formatHours } from '@/lib/dates';
import { AppText } from '@/ui/AppText';
import { OutlinedButton } from '@/ui/controls/buttons';
import { DRAGGED_ROWS } from '@/ui/forms/draggedRows';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { FormScreen } from '@/ui/FormScreen';
import { ChevronRightIcon, DragHandleIcon } from '@/ui/icons';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { useFormGuard } from '@/ui/useLeaveGuard';
import type { PlannedZone } from './plan';
import { useStep } from './useStep';

/** In which order the zones are watered, and each for how long */
export function IrrigationJobZonesOrderScreen({ navigation, route }: ScreenProps<'IrrigationJobZonesOrder'>) {
  const { t } = useIntl();
  const { jobIrrigationZones = [] } = route.params;
  const [zones, setZones] = useState(jobIrrigationZones);
  useFormGuard(zones);
  const list = useAnimatedRef<ScrollView>();
  const { label, onPress } = useStep('IrrigationJobZonesOrder', route.params)({ jobIrrigationZones: zones });

  const setDuration = (duration: number, only?: PlannedZone) =>
    setZones((current) =>
      current.map((zone) =>
        !only || zone.irrigationZone.id === only.irrigationZone.id ? { ...zone, duration } : zone,
      ),
    );
  return (
    <FormScreen
      scrollRef={list}
      title={t('jobs.irrigationJobZonesDuration.title')}
      subtitle={t('jobs.irrigationJobZonesDuration.subtitle')}
      action={{ label, onPress: zones.every(({ duration }) => duration > 0) ? onPress : undefined }}
    >
      <OutlinedButton
        onPress={() => navigation.navigate('IrrigationJobDuration', { onDone: (duration) => setDuration(duration) })}
        style={styles.all}
      >
        {t('jobs.irrigationJobZonesDuration.setTotalDuration')}
      </OutlinedButton>
      <Sortable.Grid
        {...DRAGGED_ROWS}
        data={[...zones]}
        keyExtractor={({ irrigationZone }) => irrigationZone.id}
        scrollableRef={list}
        onDragEnd={({ data }) => setZones(data)}
        renderItem={({ item }) => (
          <ZoneRow
            zone={item}
            onPress={() =>
              navigation.navigate('IrrigationJobDuration', {
                name: item.irrigationZone.name,
                value: item.duration,
                onDone: (seconds) => setDuration(seconds, item),
              })
            }
          />
        )}
      />
    </FormScreen>
  );
}

function ZoneRow({ zone: { duration, irrigationZone }, onPress }: { zone: PlannedZone; onPress: () => void }) {
  const { t } = useIntl();
  return (
    <MarkedArea name={t('jobs.irrigationJobZonesDuration.duration')} isMissing={!duration} frame="tight">
      <Touchable onPress={onPress} style={styles.row}>
        <DragHandleIcon color={COLOR_BLACK_60} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={styles.name}>
            {irrigationZone.name}
          </AppText>
          <AppText style={[styles.duration, !duration && styles.missing]}>
            {duration ? formatHours(duration) : t('jobs.irrigationJobZonesDuration.setDuration')}
          </AppText>
        </View>
        <ChevronRightIcon color={COLOR_BLACK_60} />
      </Touchable>
    </MarkedArea>
  );
}

const styles = StyleSheet.create({
  all: { marginBottom: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BLACK_12,
  },
  texts: { flex: 1, marginHorizontal: 12 },
  name: { fontSize: 16 },
  duration: { marginTop: 2, fontSize: 14, color: COLOR_BLACK_60 },
  missing: { color: COLOR_MAIN },
});

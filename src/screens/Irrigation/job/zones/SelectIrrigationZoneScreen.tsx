import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { usePrePromptControls } from '@/core/prompts';
import { FIELD_FILTER_HEIGHT, FieldMap, MapButton, MapButtons, useCameraOnFields } from '@/farm/fieldMap';
import { useFieldsData } from '@/farm/fields/data';
import { type IrrigationZone, useIrrigationZonesData } from '@/farm/irrigation/data';
import { IrrigationZonePolygons } from '@/farm/irrigation/IrrigationZonePolygons';
import { useIntl } from '@/i18n';
import { getIrrigationZonesRegion } from '@/lib/geometry';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { tellMissing } from '@/ui/forms/missing';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_WHITE } from '@/ui/theme';
import { FirstZone } from '../../zones/FirstZone';
import type { PlannedZone } from '../plan';
import { useStep } from '../useStep';
import { findFieldsBelow, toggleZone, type ZoneFilter } from './choice';
import { IrrigationFieldFilter } from './IrrigationFieldFilter';
import { useShownZones } from './useShownZones';

/** What an irrigation job waters. A farm without any zone makes its first one here. */
export function SelectIrrigationZoneScreen({ navigation, route }: ScreenProps<'SelectIrrigationZone'>) {
  const { t } = useIntl();
  const { zones, error, refetch } = useIrrigationZonesData();
  useKeepFresh(refetch, { atOnce: true });
  const getStep = useStep('SelectIrrigationZone', route.params);
  const { jobIrrigationZones = [] } = route.params ?? {};
  const beginWith = (irrigationZone: IrrigationZone) =>
    navigation.popTo('SelectIrrigationZone', { jobIrrigationZones: [{ irrigationZone, duration: 0 }] });

  if (zones?.length === 0 && jobIrrigationZones.length === 0) return <FirstZone onFirstZoneCreated={beginWith} />;
  if (!zones)
    return (
      <SafeScreenContainer top={false}>
        <AppHeader title={t('jobs.selectField.title')} />
        <ScreenLoader title={t('irrigation.loadingZones')} error={error} onRetry={refetch} />
      </SafeScreenContainer>
    );
  return (
    <ZonePicker
      key={jobIrrigationZones.map(({ irrigationZone }) => irrigationZone.id).join()}
      zones={zones}
      initial={jobIrrigationZones}
      getStep={getStep}
    />
  );
}

type ZonePickerProps = {
  zones: readonly IrrigationZone[];
  initial: readonly PlannedZone[];
  getStep: ReturnType<typeof useStep>;
};

const MAP_PADDING = { top: FIELD_FILTER_HEIGHT };

const getAreas = (zones: readonly IrrigationZone[]) =>
  zones.flatMap(({ id, geometries }) => geometries.map(({ geometry }, index) => ({ id: `${id}/${index}`, geometry })));

function ZonePicker({ zones, initial, getStep }: ZonePickerProps) {
  const { t } = useIntl();
  const { fields, fieldIds } = useFieldsData();
  const { canUseLocation } = usePrePromptControls();
  const [chosen, setChosen] = useState(initial);
  const [isMapImpossible, setMapImpossible] = useState(false);
  const { all, shown, find, filter, setFilter } = useShownZones(zones, initial);
  const map = useCameraOnFields(getAreas(shown));

  const chosenIds = new Set(chosen.map(({ irrigationZone }) => irrigationZone.id));
  const toggle = (zone: IrrigationZone) => setChosen((current) => toggleZone(current, zone));
  /** What can't be seen is not watered. */
  const narrow = (changes: Partial<ZoneFilter>) => {
    const next = { ...filter, ...changes };
    const isOther =
      find(next)
        .map(({ id }) => id)
        .join() !== shown.map(({ id }) => id).join();
    setFilter(next);
    if (isOther) setChosen([]);
  };
  const { label, onPress } = getStep({ jobIrrigationZones: chosen });
  return (
    <SafeScreenContainer top={false} bottom={false} style={styles.screen}>
      <AppHeader
        isWide
        title={`${t('jobs.selectField.title')} • ${t('jobs.types.IRRIGATE_FERTIGATE')}`}
        subtitle={t('jobs.selectField.subtitleIrrigation')}
        headerRight={
          <ActionButton greyBecause={tellMissing([chosen.length === 0 && t('valve.list.zone')])} onPress={onPress}>
            {label}
          </ActionButton>
        }
      />
      <View style={styles.body}>
        <FieldMap
          ref={map}
          initialRegion={getIrrigationZonesRegion(shown)}
          fields={findFieldsBelow(fields, shown)}
          unselectableFieldIds={fieldIds}
          hideUnselectableFieldNames
          mapPadding={MAP_PADDING}
          showsUserLocation={canUseLocation}
          showMonitoringNotes={false}
          onImpossible={() => setMapImpossible(true)}
        >
          <IrrigationZonePolygons
            zones={shown}
            showZoneLabel
            getState={({ id }) => ({ secondary: !chosenIds.has(id), contrasted: true })}
            onPress={toggle}
          />
        </FieldMap>
        <MapButtons title={t('irrigation.list.title')} isPinned={isMapImpossible}>
          {() =>
            shown.map((zone) => (
              <MapButton key={zone.id} isSelected={chosenIds.has(zone.id)} onPress={() => toggle(zone)}>
                {zone.name}
              </MapButton>
            ))
          }
        </MapButtons>
        <IrrigationFieldFilter irrigationZones={all} filter={filter} onFilter={narrow} style={styles.filter} />
      </View>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  body: { flex: 1 },
  filter: { position: 'absolute', top: 0, left: 0, right: 0, minHeight: FIELD_FILTER_HEIGHT },
});

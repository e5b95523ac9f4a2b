import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { FieldMap, useCameraOnRegion } from '@/farm/fieldMap';
import { useFieldsData } from '@/farm/fields/data';
import {
  useChangeIrrigationZone,
  useDeleteIrrigationZone,
  useIrrigationZonesData,
  type IrrigationZone,
} from '@/farm/irrigation/data';
import { IrrigationZonePolygons } from '@/farm/irrigation/IrrigationZonePolygons';
import type { ZoneChanges } from '@/farm/irrigation/zoneInput';
import { useIntl } from '@/i18n';
import { getIrrigationZoneRegion } from '@/lib/geometry';
import { askToDelete } from '@/ui/askToConfirm';
import { NavigationPlate } from '@/ui/controls/NavigationPlate';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { IrrigationSummaryForm } from './IrrigationSummaryForm';
import { IrrigationSummaryInfo } from './IrrigationSummaryInfo';

/** One zone. Whatever is changed is saved at once. */
export function IrrigationSummaryScreen({ navigation, route }: ScreenProps<'IrrigationSummary'>) {
  const { t } = useIntl();
  const [opened] = useState(route.params.irrigationZone);
  const { zones, refetch } = useIrrigationZonesData();
  useKeepFresh(refetch, { atOnce: true });
  const zone = zones?.find(({ id }) => id === opened.id) ?? opened;
  const changeZone = useChangeIrrigationZone(zone);
  const handleError = useApiErrorHandler();
  const change = async (changes: ZoneChanges): Promise<boolean> => {
    try {
      await changeZone(changes);
      return true;
    } catch (error) {
      handleError(error, 'errors.somethingWrong.message');
      return false;
    }
  };

  const deleteZone = useDeleteIrrigationZone();
  const { save, saving } = useSave();
  const remove = () =>
    save(
      () => deleteZone({ id: zone.id }),
      'errors.somethingWrong.message',
      () => navigation.navigate('IrrigationZone'),
    );
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={zone.name} />
      <ScrollView contentContainerStyle={COLUMN}>
        <ZoneMap zone={zone} />
        <View style={styles.content}>
          <IrrigationSummaryInfo zone={zone} />
          <SectionTitle title="labels.details" style={styles.title} />
          <IrrigationSummaryForm zone={zone} change={change} />
          <SectionTitle title="labels.more" style={styles.title} />
          <NavigationPlate
            danger
            title={t('labels.delete')}
            disabled={saving}
            onPress={() => askToDelete(t('prompts.deleteNamed.title', { name: zone.name }), remove)}
          />
        </View>
      </ScrollView>
    </SafeScreenContainer>
  );
}

function ZoneMap({ zone }: { zone: IrrigationZone }) {
  const { fields, fieldIds } = useFieldsData();
  const region = zone.geometries.length > 0 ? getIrrigationZoneRegion(zone) : undefined;
  const map = useCameraOnRegion(region);
  return (
    <View style={styles.map}>
      <FieldMap
        ref={map}
        {...(region && { initialRegion: region })}
        fields={fields}
        unselectableFieldIds={fieldIds}
        showMonitoringNotes={false}
      >
        <IrrigationZonePolygons zones={[zone]} />
      </FieldMap>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { width: '100%', aspectRatio: 1, maxHeight: 480 },
  content: { padding: 16 },
  title: { marginTop: 16, marginBottom: 12 },
});

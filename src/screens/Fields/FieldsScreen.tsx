import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationPermissions, useLocationType } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useIpBasedRegion } from '@/core/ipRegion';
import { usePrePromptControls } from '@/core/prompts';
import {
  FIELD_FILTER_HEIGHT,
  FieldFilter,
  FieldMap,
  NoFieldsFound,
  useCameraOnFields,
  useFieldFilter,
  useMapFilterSettings,
} from '@/farm/fieldMap';
import { sortFieldsByName, useFieldsBasedOnRoleQuery, type Field } from '@/farm/fields';
import { useKeepWaitingDays } from '@/farm/fields/useKeepWaitingDays';
import { useWeatherStations, WEATHER_LASTS_MS } from '@/farm/weather/data';
import { useIntl } from '@/i18n';
import { getFieldsRegion, type Region } from '@/lib/geometry';
import { prepareMap } from '@/map';
import type { TabScreenProps } from '@/ui/navigation';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { supportChat } from '@/platform/supportChat';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { COLOR_WHITE } from '@/ui/theme';
import { isFieldToBeCompleted, makeStationPlaces } from './logic';

/** Keeps the support chat's button above the tab bar */
const CHAT_PADDING = 60;
const MAP_PADDING = { top: FIELD_FILTER_HEIGHT };

/** Messages of the support chat may only appear over the fields. */
function useSupportChat(isLoaded: boolean) {
  useEffect(() => supportChat.setBottomPadding(CHAT_PADDING), []);
  const isShown = useIsFocused() && isLoaded;
  useEffect(() => {
    if (!isShown) return;
    supportChat.showInAppMessages();
    return supportChat.hideInAppMessages;
  }, [isShown]);
}

/** The first thing everybody sees: the fields of his farm */
export function FieldsScreen({ navigation }: TabScreenProps<'Fields'>) {
  const { t } = useIntl();
  const { data, error, refetch } = useFieldsBasedOnRoleQuery();
  useKeepFresh(refetch); // a field may have been sprayed meanwhile
  useSupportChat(data !== undefined);
  useEffect(prepareMap, []); // beside the fields
  if (data) return <FarmMap fields={data} navigation={navigation} />;
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader safeAreaHorizontal />
      <ScreenLoader title={t('fields.loadingText')} error={error} onRetry={refetch} />
    </SafeScreenContainer>
  );
}

type FarmMapProps = Pick<TabScreenProps<'Fields'>, 'navigation'> & { fields: Field[] };

/** The create menu opens the drawing of a new field on the piece of land that was looked at last. */
function useRegionForNewField(navigation: FarmMapProps['navigation']) {
  const [mapRegion, setMapRegion] = useState<Region>();
  const isInFront = useIsFocused();
  useEffect(() => {
    if (mapRegion) navigation.setParams({ mapRegion }); // anew each time: a press on the tab wipes its parameters
  }, [mapRegion, isInFront]);
  return setMapRegion;
}

function FarmMap({ fields, navigation }: FarmMapProps) {
  const { t } = useIntl();
  const { canUseLocation, showPrePromptWhenLocationIsNeeded } = usePrePromptControls();
  const { canCreateField, canEditField } = useLocationPermissions();
  const farmType = useLocationType();
  const settings = useMapFilterSettings();
  const ipRegion = useIpBasedRegion();
  useKeepWaitingDays({ atOnce: false });
  const stations = useWeatherStations();
  useKeepFresh(stations.refetch, { everyMs: WEATHER_LASTS_MS });
  const now = useCurrentDate();

  const { shown, filter } = useFieldFilter(sortFieldsByName(fields));
  const defaultRegion = fields.length > 0 ? getFieldsRegion(fields) : ipRegion;
  const map = useCameraOnFields(shown, defaultRegion);
  const keepRegion = useRegionForNewField(navigation);

  const hasFields = fields.length > 0;
  useEffect(() => {
    if (hasFields) showPrePromptWhenLocationIsNeeded();
  }, [hasFields, showPrePromptWhenLocationIsNeeded]);

  const [areDrawn, setDrawn] = useState(false);
  const openDetails = (field: Field) => navigation.navigate('FieldDetails', { field });
  const openField = (field: Field) =>
    isFieldToBeCompleted(field, farmType, canEditField)
      ? navigation.navigate('EditField', { field, onDone: openDetails })
      : openDetails(field);
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader />
      <View style={styles.map}>
        <FieldMap
          ref={map}
          fields={shown}
          initialRegion={defaultRegion}
          mapPadding={MAP_PADDING}
          onFieldPress={openField}
          onDrawn={() => setDrawn(true)}
          onRegionChangeComplete={hasFields ? keepRegion : undefined} // a guess is no place for a new field
          showsUserLocation={canUseLocation}
          weatherStationMarkers={makeStationPlaces(stations.data?.listWeatherStations ?? [], now)}
          showFieldBadges
          showFieldHazards={settings.hazardNotes}
          showMonitoringNotes={settings.monitoringNotes}
        />
        {!areDrawn && <ScreenLoader title={t('fields.loadingText')} style={styles.loader} />}
        {hasFields && shown.length === 0 && <NoFieldsFound />}
        {!hasFields && !canCreateField && <NoFieldsFound isFiltered={false} />}
        {hasFields && <FieldFilter {...filter} style={styles.filter} />}
      </View>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  filter: { position: 'absolute', top: 0, left: 0, right: 0 },
  loader: { position: 'absolute', inset: 0, backgroundColor: COLOR_WHITE },
});

import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { explainMissingPosition, usePrePromptControls } from '@/core/prompts';
import { useFieldsData } from '@/farm/fields/data';
import { useInitialMapRegion } from '@/farm/fields/initialRegion';
import { FieldMap } from '@/farm/fieldMap';
import { ValveMark } from '@/farm/irrigation/IrrigationZonePolygons';
import { pickFields } from '@/farm/irrigation/zoneInput';
import { useIntl } from '@/i18n';
import { coordsToPoint, pointToCoords, type Coords } from '@/lib/geometry';
import { Marker, type MapHandle } from '@/map';
import { PrimaryButton, PrimaryTextButton } from '@/ui/controls/floatingButtons';
import { tellMissing } from '@/ui/forms/missing';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { BASE_HEADER_HEIGHT } from '@/ui/headers/constants';
import { AddIcon, AddLocationIcon, GpsIcon } from '@/ui/icons';
import { CenterView, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_WHITE } from '@/ui/theme';
import { ValveSurroundings } from './ValveSurroundings';

/** Kept free below the middle, which the cross marks */
const MAP_PADDING = { bottom: BASE_HEADER_HEIGHT };

/** Where a valve stands: dragged there, or put under the cross in the middle of the map */
export function AddValveOnIrrigationZoneScreen({ navigation, route }: ScreenProps<'AddValveOnIrrigationZone'>) {
  const { t } = useIntl();
  const { valvePosition, irrigationZone, geometryInput, selectedFieldsIds } = route.params;
  const { fields } = useFieldsData();
  const chosen = pickFields(selectedFieldsIds, fields);
  const region = useInitialMapRegion({ geometryInput, irrigationZone, fields: chosen, place: valvePosition });
  const { canUseLocation } = usePrePromptControls();
  const [place, setPlace] = useState(valvePosition && pointToCoords(valvePosition));
  const center = useRef<Coords>(null);
  const userPosition = useRef<Coords>(null);
  const map = useRef<MapHandle>(null);

  const followCenter = ({ latitude, longitude }: Coords) => {
    center.current = { latitude, longitude };
  };
  const submit = () =>
    place && navigation.navigate('CreateValve', { ...route.params, valvePosition: coordsToPoint(place) });
  return (
    <SafeScreenContainer top={false} bottom={false} style={styles.screen}>
      <AppHeader
        isWide
        title={t('valve.header.title')}
        subtitle={t('valve.location.set')}
        headerRight={
          <ActionButton greyBecause={tellMissing([!place && t('labels.location')])} onPress={submit}>
            {t('labels.save')}
          </ActionButton>
        }
      />
      <View style={styles.map}>
        <FieldMap
          {...region}
          ref={map}
          fields={fields}
          unselectableFieldIds={fields.filter((field) => !chosen.includes(field)).map(({ id }) => id)}
          showMonitoringNotes={false}
          mapPadding={MAP_PADDING}
          showsUserLocation={canUseLocation}
          onUserLocationChange={({ nativeEvent }) => (userPosition.current = nativeEvent.coordinate)}
          onRegionChange={followCenter} // it may still glide
          onRegionChangeComplete={followCenter}
        >
          <ValveSurroundings irrigationZone={irrigationZone} geometryInput={geometryInput} />
          {place && (
            <Marker coordinate={place} zIndex={20} draggable onDragEnd={({ coordinate }) => setPlace(coordinate)}>
              <ValveMark />
            </Marker>
          )}
        </FieldMap>
        <CenterView pointerEvents="none" style={styles.cross}>
          <AddLocationIcon color={COLOR_WHITE} />
        </CenterView>
        <PrimaryButton
          inverse
          Icon={GpsIcon}
          accessibilityLabel={t('labels.location')}
          onPress={() =>
            userPosition.current
              ? map.current?.animateCamera({ center: userPosition.current })
              : void explainMissingPosition()
          }
          style={styles.locate}
        />
        <PrimaryTextButton Icon={AddIcon} onPress={() => center.current && setPlace(center.current)} style={styles.add}>
          {t('valve.header.title')}
        </PrimaryTextButton>
      </View>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  map: { flex: 1 },
  cross: { position: 'absolute', top: 0, left: 0, right: 0, bottom: BASE_HEADER_HEIGHT },
  locate: { bottom: 88 },
  add: { bottom: 24 },
});

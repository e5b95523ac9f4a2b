import { pointToCoords } from '@/lib/geometry';
import { FieldMonitoringMarker } from '@/map';
import { useAppNavigation } from '@/ui/useAppNavigation';
import type { Field } from '../fields/types';
import { FieldWeatherStationMarker, useMonitoringNotes, type MonitoringNote } from './neighbours';
import { getNotePerPoint, getNotesAtPoint } from './notesAtPoint';

/** Above the fields */
const MARKER_Z_INDEX = 10;

type MonitoringMarkersProps = {
  fields: readonly Field[];
  /** A field without a name at this zoom has no markers either. */
  isNamed: (field: Field) => boolean;
  canPress: boolean;
};

/** Where something was counted or trapped: one marker a place, for all notes made there */
export function MonitoringMarkers({ fields, isNamed, canPress }: MonitoringMarkersProps) {
  const navigation = useAppNavigation();
  const notes = useMonitoringNotes();
  const findField = (note: MonitoringNote) => fields.find(({ id }) => id === note.field?.id);
  const shown = getNotePerPoint(notes).filter((note) => {
    const field = findField(note);
    return field && isNamed(field);
  });
  const openNotes = (note: MonitoringNote) => {
    if (canPress)
      navigation.navigate('MonitoringNote', { field: findField(note), notes: getNotesAtPoint(notes, note) });
  };
  return shown.map((note) => (
    <FieldMonitoringMarker
      key={note.id}
      coordinate={pointToCoords(note.point!)}
      zIndex={MARKER_Z_INDEX}
      onPress={() => openNotes(note)}
    />
  ));
}

export type WeatherStationPlace = {
  id: string;
  latitude: number;
  longitude: number;
  /** Degrees Fahrenheit, as the station reports it */
  temperature?: number | null;
};

export function WeatherStationMarkers({ stations }: { stations: readonly WeatherStationPlace[] }) {
  const navigation = useAppNavigation();
  return stations.map(({ id, temperature, latitude, longitude }) => (
    <FieldWeatherStationMarker
      key={id}
      coordinate={{ latitude, longitude }}
      temperature={temperature}
      zIndex={MARKER_Z_INDEX}
      onPress={() => navigation.navigate('WeatherStationSensorInfo', { id })}
    />
  ));
}

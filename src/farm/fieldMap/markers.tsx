import { type Coords, getFieldByCoords, pointToCoords } from '@/lib/geometry';
import { FieldMonitoringMarker, type MapPressEvent, MonitoringMarks } from '@/map';
import { useAppNavigation } from '@/ui/navigation';
import type { Field } from '../fields/types';
import { type FieldNote, useMonitoringNotes } from '../notes/data';
import { FieldWeatherStationMarker } from '../weather/FieldWeatherStationMarker';
import { getNotePerPoint, getNotesAtPoint } from './notesAtPoint';
import type { StepAside } from './stepAside';

/** Above the fields */
const MARKER_Z_INDEX = 10;

/** Nothing is in the way. */
const stay: StepAside = () => ({ x: 0, y: 0 });

type MonitoringMarkersProps = {
  fields: readonly Field[];
  /** A field without a name at this zoom has no markers either. */
  isNamed: (field: Field) => boolean;
  canPress: boolean;
  /** In place of opening the notes */
  onPress?: (place: Coords) => void;
  /** Where the markers can't be pressed: the field beneath the finger, though the marker may be another one's. */
  onFieldPress?: (field: Field, event: MapPressEvent) => void;
  stepAside?: StepAside;
};

/** Where something was counted or trapped: one marker a place, for all notes made there */
export function MonitoringMarkers({
  fields,
  isNamed,
  canPress,
  onPress,
  onFieldPress,
  stepAside = stay,
}: MonitoringMarkersProps) {
  const navigation = useAppNavigation();
  // There may be a thousand: on a weak signal they must not hold up the fields, without which nobody sees them.
  const notes = useMonitoringNotes(fields.length === 0);
  const findField = (note: FieldNote) => fields.find(({ id }) => id === note.field?.id);
  const shown = getNotePerPoint(notes).filter((note) => {
    const field = findField(note);
    return field && isNamed(field);
  });
  const marks = shown.flatMap((note) => {
    const coordinate = pointToCoords(note.point!);
    const offset = stepAside(coordinate, 'left');
    return offset ? { id: note.id, note, coordinate, offset } : [];
  });
  if (!canPress) {
    const pressField = (event: MapPressEvent) => {
      const field = getFieldByCoords(event.coordinate, [...fields].reverse()); // the one on top
      if (field) onFieldPress?.(field, event);
    };
    return <MonitoringMarks marks={marks} onPress={onFieldPress && pressField} />;
  }
  const openNotes = (note: FieldNote) =>
    navigation.navigate('MonitoringNote', { field: findField(note), notes: getNotesAtPoint(notes, note) });
  return marks.map(({ id, note, ...place }) => (
    <FieldMonitoringMarker
      key={id}
      testID="monitoringNotes"
      {...place}
      zIndex={MARKER_Z_INDEX}
      onPress={() => (onPress ? onPress(place.coordinate) : openNotes(note))}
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

type WeatherStationMarkersProps = { stations: readonly WeatherStationPlace[]; stepAside?: StepAside };

export function WeatherStationMarkers({ stations, stepAside = stay }: WeatherStationMarkersProps) {
  const navigation = useAppNavigation();
  return stations.map(({ id, temperature, latitude, longitude }) => {
    const offset = stepAside({ latitude, longitude }, 'right');
    return (
      offset && (
        <FieldWeatherStationMarker
          key={id}
          coordinate={{ latitude, longitude }}
          offset={offset}
          temperature={temperature}
          zIndex={MARKER_Z_INDEX}
          onPress={() => navigation.navigate('WeatherStationSensorInfo', { id })}
        />
      )
    );
  });
}

import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { pointToCoords } from '@/lib/geometry';
import { emptyArr } from '@/lib/values';
import { FieldMonitoringMarker } from '@/map';
import { useAppNavigation } from '@/ui/navigation';
import type { Field } from '../fields/types';
import { useFieldNotesPaginatedQuery } from '../notes/data';
import { makeNotesPaginatedQueryVariables, NOTES_MONITORING_CATEGORIES } from '../notes/logic';
import { FieldWeatherStationMarker } from '../weather/FieldWeatherStationMarker';
import { getNotePerPoint, getNotesAtPoint } from './notesAtPoint';
import type { StepAside } from './stepAside';

/** Above the fields */
const MARKER_Z_INDEX = 10;

/** Nothing is in the way. */
const stay: StepAside = () => ({ x: 0, y: 0 });

type FieldNote = Api.FieldNoteFragment;
/**
 * All counts and traps of the farm, the newest first; without them the map has no markers, and that is all. There may be a
 * thousand: on a weak signal they must not hold up the fields, without which nobody sees them.
 */
function useMonitoringNotes(hasFields: boolean): readonly FieldNote[] {
  const categories = NOTES_MONITORING_CATEGORIES;
  const variables = makeNotesPaginatedQueryVariables(useLocation()?.id, null, null, null, categories);
  const { data } = useFieldNotesPaginatedQuery({
    variables,
    skip: !variables.locationId || !hasFields,
    fetchPolicy: 'cache-and-network',
  });
  return data?.fieldNotes.content ?? emptyArr;
}

type MonitoringMarkersProps = {
  fields: readonly Field[];
  /** A field without a name at this zoom has no markers either. */
  isNamed: (field: Field) => boolean;
  canPress: boolean;
  stepAside?: StepAside;
};

/** Where something was counted or trapped: one marker a place, for all notes made there */
export function MonitoringMarkers({ fields, isNamed, canPress, stepAside = stay }: MonitoringMarkersProps) {
  const navigation = useAppNavigation();
  const notes = useMonitoringNotes(fields.length > 0);
  const findField = (note: FieldNote) => fields.find(({ id }) => id === note.field?.id);
  const shown = getNotePerPoint(notes).filter((note) => {
    const field = findField(note);
    return field && isNamed(field);
  });
  const openNotes = (note: FieldNote) => {
    if (canPress)
      navigation.navigate('MonitoringNote', { field: findField(note), notes: getNotesAtPoint(notes, note) });
  };
  return shown.map((note) => {
    const coordinate = pointToCoords(note.point!);
    const offset = stepAside(coordinate, 'left');
    return (
      offset && (
        <FieldMonitoringMarker
          key={note.id}
          testID="monitoringNotes"
          coordinate={coordinate}
          offset={offset}
          zIndex={MARKER_Z_INDEX}
          onPress={() => openNotes(note)}
        />
      )
    );
  });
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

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

/** Above the fields */
const MARKER_Z_INDEX = 10;

type FieldNote = Api.FieldNoteFragment;
/** All counts and traps of the farm, the newest first; without them the map has no markers, and that is all. */
function useMonitoringNotes(): readonly FieldNote[] {
  const categories = NOTES_MONITORING_CATEGORIES;
  const variables = makeNotesPaginatedQueryVariables(useLocation()?.id, null, null, null, categories);
  const { data } = useFieldNotesPaginatedQuery({
    variables,
    skip: !variables.locationId,
    fetchPolicy: 'cache-and-network',
  });
  return data?.fieldNotes.content ?? emptyArr;
}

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
  const findField = (note: FieldNote) => fields.find(({ id }) => id === note.field?.id);
  const shown = getNotePerPoint(notes).filter((note) => {
    const field = findField(note);
    return field && isNamed(field);
  });
  const openNotes = (note: FieldNote) => {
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

import { StyleSheet, View } from 'react-native';
import type * as Api from '@/core/graphql/api';
import { useIntl } from '@/i18n';
import { getJobPointsRegion, type Point, pointToCoords } from '@/lib/geometry';
import { emptyArr } from '@/lib/values';
import { MapPin, Marker, PIN_ANCHOR } from '@/map';
import { CheckCircleIcon, ChevronRightIcon, CloseCircleIcon } from '@/ui/icons';
import { useAppNavigation } from '@/ui/navigation';
import { FoldableMap } from '@/ui/summary/FoldableMap';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { TouchableComponent, type TouchableComponentProps } from '@/ui/touch/TouchableComponent';
import { FieldMap } from '../fieldMap';
import { useFieldsBasedOnRoleQuery } from '../fields/data';
import { useMultiLocationJobName } from '../jobs/multiLocation';
import { getPointColor } from '../jobs/points/colors';

type JobPoint = Api.MultiLocationJobPointFragment;
type Place = { point: Point; completed: boolean };

type MultiLocationSummaryProps = SummaryProps & {
  multiLocation: { name?: string | null; jobPoints?: readonly Place[] | null };
  expandable?: boolean;
  /** The saved job. One that is being written has none. */
  job?: Pick<Api.JobFragment, 'multiLocationJobType'> | null;
};

/** Done ones first, the latest on top */
export const sortJobPoints = (points: readonly JobPoint[]): JobPoint[] =>
  [...points].sort((a, b) => Number(b.completed) - Number(a.completed) || Number(b.id) - Number(a.id));

/** The places of a job */
export function MultiLocationSummary({ multiLocation, expandable = true, job, ...rest }: MultiLocationSummaryProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const name = useMultiLocationJobName(multiLocation.name);
  const places = multiLocation.jobPoints ?? emptyArr;
  const listed = expandable ? [] : sortJobPoints(job?.multiLocationJobType?.jobPoints ?? []);
  return (
    <SummaryWrapper label={t('jobs.jobSummary.locations')} {...rest}>
      <SummaryText>{`${t('countables.locations', { count: places.length })} — ${name}`}</SummaryText>
      {listed.map((point) => (
        <MultiLocationItem
          key={point.id}
          data={point}
          onPress={() => navigation.navigate('JobPoint', { jobPoint: point })}
        />
      ))}
      {places.length > 0 && (
        <FoldableMap expandable={expandable}>
          <PlacesMap places={places} hasFields={!job} />
        </FoldableMap>
      )}
    </SummaryWrapper>
  );
}

/** The highest pin stands above the place that it marks. */
const PIN_PADDING = { top: 30 };

function PlacesMap({ places, hasFields }: { places: readonly Place[]; hasFields: boolean }) {
  const { fields } = useFieldsBasedOnRoleQuery({ skip: !hasFields });
  return (
    <FieldMap
      fields={hasFields ? fields : emptyArr}
      initialRegion={getJobPointsRegion(places)}
      mapPadding={PIN_PADDING}
      showMonitoringNotes={false}
      style={styles.map}
    >
      {places.map((place, index) => (
        <Marker key={index} coordinate={pointToCoords(place.point)} anchor={PIN_ANCHOR}>
          <MapPin color={getPointColor(place)} />
        </Marker>
      ))}
    </FieldMap>
  );
}

type MultiLocationItemProps = Omit<TouchableComponentProps, 'children'> & { data: JobPoint };

/** One place in a list: whether it is done, and in which field it lies */
function MultiLocationItem({ data, style, ...rest }: MultiLocationItemProps) {
  const { t } = useIntl();
  const State = data.completed ? CheckCircleIcon : CloseCircleIcon;
  return (
    <TouchableComponent {...rest} style={[styles.item, style]}>
      <State color={getPointColor(data)} />
      <View style={styles.texts}>
        <SummaryText>{t('jobs.jobPoint.id', { id: data.id })}</SummaryText>
        <SummaryText style={styles.field}>{data.field?.name ?? t('jobs.jobPoint.noField')}</SummaryText>
      </View>
      <ChevronRightIcon color={COLOR_BLACK_60} />
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BLACK_12,
  },
  texts: { flex: 1 },
  field: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});

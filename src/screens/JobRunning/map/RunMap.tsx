import { StyleSheet } from 'react-native';
import { usePrePromptControls } from '@/core/prompts';
import { JobRunStatusEnum, JobStatusEnum } from '@/core/schema/enums';
import { FieldMap, type FieldMapProps } from '@/farm/fieldMap';
import type { Field } from '@/farm/fields/types';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import type { Job } from '@/farm/jobs/data';
import { useJobFields } from '@/farm/jobs/fieldJobs';
import { getJobPointKey } from '@/farm/jobs/points/inputs';
import { JobPointMarker } from '@/farm/jobs/points/JobPointMarker';
import { useIntl } from '@/i18n';
import { getJobPointsRegion } from '@/lib/geometry';
import { DriverMarker, FindMeButton, TrackLine } from '@/map';
import { useAppState } from '@/platform/appState';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_MAIN, COLOR_WHITE, elevation } from '@/ui/theme';
import { getJobPoints } from '../logic';
import { GrowingTrack } from './GrowingTrack';
import { useDriverCamera, useOnlookerCamera } from './useRunCamera';

/** Above the labels of the fields */
const DRIVER_Z_INDEX = 20;

type RunMapProps = OnlookerMapProps & { isAssignee: boolean };

/** Nothing for a job that lies nowhere */
export function RunMap({ isAssignee, ...rest }: RunMapProps) {
  if (useJobFields(rest.job).length + getJobPoints(rest.job).length === 0) return null;
  return isAssignee ? <DriverMap job={rest.job} /> : <OnlookerMap {...rest} />;
}

type JobMapProps = Omit<FieldMapProps, 'fields'> & { job: Job };

/** The fields and places of a job, with what was driven */
function JobMap({ job, children, ...rest }: JobMapProps) {
  const navigation = useAppNavigation();
  const fields = useJobFields(job) as unknown as Field[];
  const points = getJobPoints(job);
  const tracks = useJobTrackingStore(({ stats }) => stats.tracks);
  return (
    <FieldMap
      {...(points.length > 0 && { initialRegion: getJobPointsRegion(points) })}
      {...rest}
      fields={fields}
      secondaryFieldIds={fields.map(({ id }) => id)}
      showFieldHazards
    >
      {tracks.map((track, index) => (
        <TrackLine key={index} coordinates={track} />
      ))}
      {points.map((point) => (
        <JobPointMarker
          key={getJobPointKey(point)}
          point={point}
          onPress={() => navigation.navigate('EditJobPoint', { job, jobPoint: point })}
        />
      ))}
      {children}
    </FieldMap>
  );
}

function DriverMap({ job }: { job: Job }) {
  const { t } = useIntl();
  const { canUseLocation } = usePrePromptControls();
  const isInFront = useAppState() === 'active';
  const isRunning = useJobTrackingStore(({ run }) => run?.status === JobRunStatusEnum.Running);
  const currentTrack = useJobTrackingStore(({ stats }) => stats.currentTrack);
  const { map, letGo, follow, findMe } = useDriverCamera(isRunning);
  return (
    <>
      <JobMap
        ref={map}
        job={job}
        showsUserLocation={isInFront && canUseLocation}
        onUserLocationChange={follow}
        onPanDrag={letGo}
      >
        <GrowingTrack points={currentTrack} />
      </JobMap>
      <FindMeButton
        accessibilityLabel={t('labels.location')}
        iconColor={COLOR_MAIN}
        iconSize={22}
        onPress={findMe}
        style={styles.findMe}
      />
    </>
  );
}

type OnlookerMapProps = {
  job: Job;
  /** The map shows all that was driven, until he moves it himself. */
  isFollowing: boolean;
  letGo: () => void;
};

/** The driver is where his last point lies. */
function OnlookerMap({ job, isFollowing, letGo }: OnlookerMapProps) {
  const tracks = useJobTrackingStore(({ stats }) => stats.tracks);
  const { map, frame } = useOnlookerCamera(tracks, isFollowing);
  const driver = tracks.findLast((track) => track.length > 0)?.at(-1);
  return (
    <JobMap ref={map} job={job} onMapReady={frame} onPanDrag={letGo}>
      {driver && job.jobStatus !== JobStatusEnum.Completed && (
        <DriverMarker coordinate={driver} zIndex={DRIVER_Z_INDEX} />
      )}
    </JobMap>
  );
}

const SIZE = 56;
const styles = StyleSheet.create({
  findMe: {
    right: 12,
    bottom: 12,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: COLOR_WHITE,
    ...elevation(6),
  },
});

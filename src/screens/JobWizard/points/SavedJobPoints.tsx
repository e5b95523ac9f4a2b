import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useLocationPermissions, useUserData } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { JobStatusEnum } from '@/core/schema/enums';
import { useJobBasedOnRole } from '@/farm/jobs/data';
import { useMultiLocationJobName } from '@/farm/jobs/multiLocation';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { useAppNavigation } from '@/ui/navigation';
import { useLeaveGuard } from '@/ui/useLeaveGuard';
import { useNextStep } from '../useNextStep';
import { DraftJobMenu } from './DraftJobMenu';
import { JobControlsCard } from './JobControlsCard';
import { DRAFTS, handOver, type MarkedPoint } from './logic';
import type { ConfigureMultiLocationParams } from './params';
import { PointsMap } from './PointsMap';
import { useSavedPoints } from './useSavedPoints';

/** The places of a draft, or of a job that somebody has already: each change is saved at once. */
export function SavedJobPoints({ job: opened }: { job: NonNullable<ConfigureMultiLocationParams['job']> }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { canManageFarm, canCreateJob, canRecommendJob } = useLocationPermissions();
  const { isDriver } = useUserData();
  const { job, loading, error } = useJobBasedOnRole(opened.id);
  const saved = useSavedPoints(opened.id, job);
  const { points, hasUnsent, discardUnsent, sendUnsent, add, move, remove } = saved;
  useLeaveGuard('notSavedMultiLocationGuard', hasUnsent, discardUnsent);
  const goOn = useNextStep('ConfigureMultiLocation');
  const { save, saving } = useSave();

  const isDraft = (job ?? opened).jobStatus === JobStatusEnum.Draft;
  const name = opened.multiLocationJobType?.name ?? '';
  const title = useMultiLocationJobName(name);

  const leaveDeleted = useEffectEvent(() => {
    const isKept = saved.moveToNewJob(name) && (canCreateJob || canRecommendJob);
    showAlert(title, t(isKept ? 'jobs.configureMultiLocation.deleted' : 'errors.recordIsGone.message'));
    navigation.navigate('Jobs', { filters: {} });
  });
  const isGone = !job && !loading && !error;
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isGone && isInFront) leaveDeleted();
  }, [isGone, isInFront]);

  const editPoint = ({ id }: MarkedPoint) => {
    const jobPoint = job?.multiLocationJobType?.jobPoints?.find((point) => point.id === id);
    if (jobPoint) navigation.navigate('EditJobPoint', { job: job!, jobPoint });
  };
  const finishWith = (leave: () => void) => () => save(sendUnsent, 'errors.createJobPoint.message', leave);
  // Others than farmer and managers mark places as long as the job is a draft. Then they work on them.
  const canMark = isDraft || canManageFarm;
  return (
    <PointsMap
      title={isDraft ? t('jobs.configureMultiLocation.title') : title}
      subtitle={isDraft ? undefined : t('countables.locations', { count: points.length })}
      headerRight={job && isDraft && !isDriver && <DraftJobMenu job={job} />}
      points={points}
      isKnown={Boolean(job)}
      {...(canMark && { onAdd: add, onMove: move, onRemove: remove })}
      onEdit={isDraft ? undefined : editPoint}
    >
      {isDraft && (
        <JobControlsCard
          title={title}
          locationCount={points.length}
          disabled={!job}
          busy={saving}
          onSaveDraft={finishWith(() => navigation.navigate('Jobs', DRAFTS))}
          onAssign={finishWith(() => {
            handOver(name, points, { job });
            goOn();
          })}
        />
      )}
    </PointsMap>
  );
}

import { useEffect, useRef, useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { JobTypeEnum } from '@/core/schema/enums';
import { useJobStore } from '@/farm/jobDraft/store';
import { useSaveDraft } from '@/farm/jobs/changes';
import { useMultiLocationJobName } from '@/farm/jobs/multiLocation';
import { forgetUnsavedPoints, useUnsavedPoints } from '@/farm/jobs/points/unsaved';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import { useLeaveGuard } from '@/ui/useLeaveGuard';
import { JobControlsCard } from './JobControlsCard';
import { useNextStep } from '../useNextStep';
import { DRAFTS, handOver, isSamePlace, type MarkedPoint, toInput } from './logic';
import { PointsMap } from './PointsMap';

/** The places of a job that is not saved yet. They are kept on this device. */
export function NewJobPoints({ name }: { name: string }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const title = useMultiLocationJobName(name);
  /** Of the job, whether it is saved as a draft or assigned at once: a lost answer to one makes no second job of the other. */
  const [recordKey] = useState(() => useJobStore.getState().recordKey);
  const { points: marked, getPoints, add, change, remove } = useUnsavedPoints(recordKey, name);
  const points: MarkedPoint[] = marked.map(({ key, input }) => ({ ...input, id: key }));
  const forget = () => forgetUnsavedPoints(recordKey);
  const isSaved = useRef(false);
  useLeaveGuard('notSavedMultiLocationGuard', () => getPoints().length > 0 && !isSaved.current, forget);
  useEffect(() => () => void (isSaved.current && forget()), []); // until then they are on screen
  const goOn = useNextStep('ConfigureMultiLocation');
  const saveDraft = useSaveDraft();
  const { save, saving } = useSave();

  const keepDraft = () => {
    const data = {
      jobType: JobTypeEnum.MultiLocation,
      customJobTypeId: null,
      fields: null,
      causeIds: [],
      treatments: [],
      multiLocationJobType: { name, jobPoints: points.map(toInput) },
      assignedAccountId: null,
    };
    void save(
      () => saveDraft({ data }, recordKey),
      'errors.createJob.message',
      () => {
        isSaved.current = true;
        navigation.navigate('Jobs', DRAFTS);
      },
    );
  };
  return (
    <PointsMap
      title={t('jobs.configureMultiLocation.title')}
      points={points}
      onAdd={(input) => getPoints().some((point) => isSamePlace(input)(point.input)) || add(input)}
      onMove={({ id, ...input }, place) => change(id, { input: { ...input, ...place } })}
      onRemove={async ({ id }) => remove(({ key }) => key === id)}
    >
      <JobControlsCard
        title={title}
        locationCount={points.length}
        busy={saving}
        onSaveDraft={keepDraft}
        onAssign={() => {
          handOver(name, points, { recordKey });
          goOn();
        }}
      />
    </PointsMap>
  );
}

import { nanoid } from 'nanoid/non-secure';
import { useRef, useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { JobTypeEnum } from '@/core/schema/enums';
import { useSaveDraft } from '@/farm/jobs/changes';
import { useMultiLocationJobName } from '@/farm/jobs/multiLocation';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import { JobControlsCard } from './JobControlsCard';
import { useNextStep } from '../useNextStep';
import { DRAFTS, handOver, isSamePlace, type MarkedPoint, toInput } from './logic';
import { PointsMap } from './PointsMap';
import { useLeaveGuard } from './useLeaveGuard';

/** The places of a job that is not saved yet. They are kept on this screen. */
export function NewJobPoints({ name }: { name: string }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const title = useMultiLocationJobName(name);
  const [points, setPoints] = useState<readonly MarkedPoint[]>([]);
  const isSaved = useRef(false);
  useLeaveGuard(() => points.length > 0 && !isSaved.current);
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
      (key) => saveDraft({ data }, key),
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
      onAdd={(input) =>
        setPoints((held) => (held.some(isSamePlace(input)) ? held : [...held, { ...input, id: nanoid() }]))
      }
      onMove={({ id }, place) =>
        setPoints((held) => held.map((point) => (point.id === id ? { ...point, ...place } : point)))
      }
      onRemove={async ({ id }) => setPoints((held) => held.filter((point) => point.id !== id))}
    >
      <JobControlsCard
        title={title}
        locationCount={points.length}
        disabled={points.length === 0}
        busy={saving}
        onSaveDraft={keepDraft}
        onAssign={() => {
          handOver(name, points);
          goOn();
        }}
      />
    </PointsMap>
  );
}

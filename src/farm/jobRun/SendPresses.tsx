import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { useLocationsContext } from '@/core/currentFarm';
import { keyOfPart } from '@/core/graphql/recordKeys';
import { extractErrorTranslation, getRefusal, isNotFound, useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useProfile } from '@/core/profile';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { useTrackRecorder } from '@/core/tracking';
import { type TextKey, useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { AGREE_SAFETY_INPUT } from '../jobBlocks/safetyChecklist/checklist';
import {
  useCreateJobRunWithoutRefill,
  useFinishJobRunWithoutRefill,
  useUpdateJobRun,
  useUpdateJobSafetyChecklistMutation,
} from '../jobs/changes';
import { useAddJobNote } from '../jobs/comments/data';
import { GET_CURRENT_JOB_RUN } from '../jobs/graphql/documents';
import { AGREED, forgetPress, forgetPressesOn, isWaiting, type Press, useRunPresses } from '../jobs/presses';
import { leaveDeletedJob } from './deletedJob';
import { WithFarm } from './FarmOfJob';
import { useJobTrackingStore } from './store';

const TRY_AGAIN_MS = 5000;

const REFUSED: Partial<Record<Press['status'], TextKey>> = {
  [JobRunStatusEnum.Running]: 'errors.createRun.message',
  [JobRunStatusEnum.Paused]: 'errors.updateRun.message',
  [JobRunStatusEnum.Completed]: 'errors.completeJob.message',
};

/** Sends what was pressed, one after the other, each until it gets through. It draws nothing. */
export function SendPresses() {
  const farms = useLocationsContext()?.userLocations;
  const next = useRunPresses(({ waiting }) => waiting[0]);
  const farm = farms?.find(({ id }) => id === next?.farmId);
  useEffect(() => {
    if (next && farms && !farm) forgetPressesOn(next.jobId); // his work there has ended
  }, [next, farms, farm]);
  return next && farm ? (
    <WithFarm farm={farm}>
      <Sender key={next.key} press={next} />
    </WithFarm>
  ) : null;
}

/** Gives the function that tells the server of a press. It answers whether somebody else has completed the job before. */
function useSend({ key, farmId: locationId, jobId, status, at, comment }: Press) {
  const client = useApolloClient();
  const recorder = useTrackRecorder();
  const driverId = useProfile().id;
  const agree = useUpdateJobSafetyChecklistMutation();
  const createRun = useCreateJobRunWithoutRefill();
  const updateRun = useUpdateJobRun();
  const addNote = useAddJobNote();
  const finishRun = useFinishJobRunWithoutRefill();
  const handleError = useApiErrorHandler();
  const current = { query: GET_CURRENT_JOB_RUN, variables: { locationId, jobId } };

  /** The work counts, whatever the server says to the words that go with it. */
  const goOn = (message: TextKey) => (error: unknown) => {
    if (!CombinedGraphQLErrors.is(error) || isNotFound(error)) throw error;
    handleError(error, message);
  };
  const finish = async (): Promise<boolean> => {
    if (comment)
      await addNote({ jobId, input: { note: comment } }, keyOfPart(key, 'comment')).catch(
        goOn('errors.addJobNote.message'),
      );
    const done = await finishRun({ jobId }, key, at).catch((error: unknown) => {
      if (getRefusal(error) !== 'JOB_IS_COMPLETED') throw error;
    });
    client.writeQuery({ ...current, data: { runIncompleteForDriver: null } });
    return !done;
  };
  const changeRun = async (runStatus: typeof JobRunStatusEnum.Running | typeof JobRunStatusEnum.Paused) => {
    const known = client.readQuery(current)?.runIncompleteForDriver;
    const run = known ?? (await createRun({ jobId, driverId }, keyOfPart(key, 'run'), at))!;
    // Also one that is known: the answer to its start may have been lost. Without a database there is no track.
    await recorder.nameRun({ locationId, jobId, runId: run.id }).catch(noop);
    if (!known) client.writeQuery({ ...current, data: { runIncompleteForDriver: run } });
    return (await updateRun({ runId: run.id, runStatus }, key, at))?.status === JobRunStatusEnum.Completed;
  };
  return async (): Promise<boolean> => {
    if (status === JobRunStatusEnum.Completed) return finish();
    if (status !== AGREED) return changeRun(status);
    await agree({ jobId, input: AGREE_SAFETY_INPUT }).catch(goOn('errors.updateJobSafetyChecklist.message'));
    return false;
  };
}

function Sender({ press }: { press: Press }) {
  const { t } = useIntl();
  const client = useApolloClient();
  const recorder = useTrackRecorder();
  const [tries, setTries] = useState(0);
  const { farmId: locationId, jobId, status, jobName } = press;
  const sendPress = useSend(press);

  const send = useEffectEvent(async () => {
    const isOvertaken = await sendPress();
    forgetPress(press);
    void recorder.flushCoords(); // the way that was driven without a signal
    if (isOvertaken && !isWaiting(jobId))
      showAlert(jobName ?? t('jobs.jobRunning.title'), t('jobs.jobRunning.status.completedByOther'));
  });
  const giveUp = useEffectEvent(async (error: unknown) => {
    const end = useRunPresses.getState().waiting.find((one) => one.jobId === jobId && one.jobName);
    forgetPressesOn(jobId);
    if (isNotFound(error)) leaveDeletedJob(jobId, end?.jobName);
    else {
      const { title, message } = extractErrorTranslation(error, REFUSED[status] ?? 'errors.generic.message');
      showAlert(end?.jobName ?? t(title), t(message)); // by now he may be at another job
    }
    const current = { query: GET_CURRENT_JOB_RUN, variables: { locationId, jobId } };
    await client.query({ ...current, fetchPolicy: 'network-only' }).catch(noop);
    await useJobTrackingStore.getState().refetchJob().catch(noop);
    await recorder.dropUnknownRun(jobId);
  });

  useKeepFresh(async () => setTries((count) => count + 1)); // the phone comes out of the pocket
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isLeft = false;
    send().catch((error: unknown) => {
      if (CombinedGraphQLErrors.is(error)) void giveUp(error);
      else if (!isLeft) timer = setTimeout(() => setTries((count) => count + 1), TRY_AGAIN_MS);
    });
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [tries]);
  return null;
}

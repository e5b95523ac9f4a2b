import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { useLocationPermissions, useLocationsContext, useUserData } from '@/core/currentFarm';
import { keyOfPart } from '@/core/graphql/recordKeys';
import {
  extractErrorTranslation,
  getRefusal,
  isNotFound,
  isUnavailable,
  useApiErrorHandler,
} from '@/core/graphql/useApiErrorHandler';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useProfile } from '@/core/profile';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { useTrackRecorder } from '@/core/tracking';
import { t, type TextKey } from '@/i18n';
import { noop } from '@/lib/values';
import { AGREE_SAFETY_INPUT } from '../jobBlocks/safetyChecklist/checklist';
import {
  useCreateJobRunWithoutRefill,
  useFinishJobRunWithoutRefill,
  useUpdateJobRun,
  useUpdateJobSafetyChecklistMutation,
} from '../jobs/changes';
import { useAddJobNote } from '../jobs/comments/data';
import { useReadJob } from '../jobs/data';
import { GET_CURRENT_JOB_RUN } from '../jobs/graphql/documents';
import { getPlan, writePlanChange } from '../jobs/plan';
import { AGREED, forgetPress, goBy, type Press, useRunPresses } from '../jobs/presses';
import { tellDriver } from './DriverNews';
import { WithFarm } from './FarmOfJob';
import { leaveGoneJob, tellLostWork } from './lostWork';
import { useJobTrackingStore } from './store';

const TRY_AGAIN_MS = 5000;

const REFUSED: Partial<Record<Press['status'], TextKey>> = {
  [JobRunStatusEnum.Running]: 'errors.createRun.message',
  [JobRunStatusEnum.Paused]: 'errors.updateRun.message',
  [JobRunStatusEnum.Completed]: 'errors.completeJob.message',
};

/**
 * What is refused once and for all. Whoever was taken off the farm hears it otherwise: the list of his farms is read again after
 * such a refusal, and lacks it then.
 */
const isFinal = (error: unknown): boolean =>
  CombinedGraphQLErrors.is(error) && !isUnavailable(error) && getRefusal(error) !== 'NO_MEMBER_OF_FARM';

/** Sends what was pressed, one after the other, each until it gets through. It draws nothing. */
export function SendPresses() {
  const recorder = useTrackRecorder();
  const farms = useLocationsContext()?.userLocations;
  const next = useRunPresses(({ waiting, isRead }) => (isRead ? waiting[0] : undefined));
  const farm = farms?.find(({ id }) => id === next?.farmId);
  useEffect(() => {
    if (!next || !farms || farm) return;
    tellLostWork(next.jobId, t('errors.noMemberOfFarm.message', { farm: next.farmName ?? '' }));
    // The way of a run that the farm knows of still goes there.
    void recorder.dropUnknownRun(next.jobId).then(() => recorder.flushCoords());
  }, [next, farms, farm, recorder]);
  return next && farm ? (
    <WithFarm farm={farm}>
      <Sender key={next.key} press={next} />
    </WithFarm>
  ) : null;
}

/** Gives the function that tells the server of a press. It answers whether the job was completed before. */
function useSend(press: Press) {
  const { key, farmId: locationId, jobId, status, comment } = press;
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
    if (!isFinal(error) || isNotFound(error)) throw error;
    handleError(error, message);
  };
  const finish = async (): Promise<boolean> => {
    if (comment)
      await addNote({ jobId, input: { note: comment } }, keyOfPart(key, 'comment'), press).catch(
        goOn('errors.addJobNote.message'),
      );
    const done = await finishRun({ jobId }, key, press).catch((error: unknown) => {
      if (getRefusal(error) !== 'JOB_IS_COMPLETED') throw error;
    });
    client.writeQuery({ ...current, data: { runIncompleteForDriver: null } });
    return !done;
  };
  const changeRun = async (runStatus: typeof JobRunStatusEnum.Running | typeof JobRunStatusEnum.Paused) => {
    const known = client.readQuery(current)?.runIncompleteForDriver;
    const run = known ?? (await createRun({ jobId, driverId }, keyOfPart(key, 'run'), press));
    // Also one that is known: the answer to its start may have been lost. Without a database there is no track.
    await recorder.nameRun({ locationId, jobId, runId: run.id }).catch(noop);
    if (!known) client.writeQuery({ ...current, data: { runIncompleteForDriver: run } });
    return (await updateRun({ runId: run.id, runStatus }, key, press))?.status === JobRunStatusEnum.Completed;
  };
  return async (): Promise<boolean> => {
    if (status === JobRunStatusEnum.Completed) return finish();
    if (status !== AGREED) return changeRun(status);
    await agree({ jobId, input: AGREE_SAFETY_INPUT }, undefined, press).catch(
      goOn('errors.updateJobSafetyChecklist.message'),
    );
    return false;
  };
}

function Sender({ press }: { press: Press }) {
  const client = useApolloClient();
  const recorder = useTrackRecorder();
  const [tries, setTries] = useState(0);
  const { key, farmId: locationId, jobId, status, jobName, plan } = press;
  const userId = useProfile().id;
  const { isAdvisor } = useUserData();
  const { canEditJob } = useLocationPermissions();
  const sendPress = useSend(press);
  const readJob = useReadJob();

  const isLast = () => !useRunPresses.getState().waiting.some((one) => one.jobId === jobId && one.key !== key);
  const tell = (about: string, message: string) =>
    tellDriver({
      key: `${about} ${jobId}`,
      title: jobName ?? t('jobs.jobRunning.title'),
      message,
      job: { id: jobId, farmId: locationId },
    });

  const readRecord = async () => {
    if (status === AGREED || !isLast()) return undefined;
    return readJob(jobId).catch((error: unknown) => {
      if (!CombinedGraphQLErrors.is(error)) throw error; // the press is sent again, which counts once
    });
  };
  const send = useEffectEvent(async () => {
    const wasCompleted = await sendPress();
    const job = await readRecord();
    const isAllSent = isLast();
    forgetPress(press);
    void recorder.flushCoords(); // the way that was driven without a signal
    if (!isAllSent) return;
    // He may have ended it himself, in another tab or on another device.
    if (wasCompleted && job?.completedById !== userId) tell('completed', t('jobs.jobRunning.status.completedByOther'));
    // Somebody may have changed the dose while he had no signal: then the record tells what nobody has done.
    const advice = canEditJob ? 'jobs.planChange.correct' : 'jobs.planChange.tellOffice';
    const planChange = plan && job && writePlanChange(plan, job, advice, t);
    if (!planChange) return;
    tell(planChange, planChange); // a second change is news, too, where he has not read of the first one yet
    if (status !== JobRunStatusEnum.Completed) goBy(jobId, getPlan(job)); // he has heard of it
  });
  const giveUp = useEffectEvent(async (error: unknown) => {
    if (isNotFound(error)) leaveGoneJob(jobId, isAdvisor);
    else tellLostWork(jobId, t(extractErrorTranslation(error, REFUSED[status] ?? 'errors.generic.message').message));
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
      if (isFinal(error)) void giveUp(error);
      else if (!isLeft) timer = setTimeout(() => setTries((count) => count + 1), TRY_AGAIN_MS);
    });
    return () => {
      isLeft = true;
      clearTimeout(timer);
    };
  }, [tries]);
  return null;
}

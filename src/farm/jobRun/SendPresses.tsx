import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { useLocationsContext } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useProfile } from '@/core/profile';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { useTrackRecorder } from '@/core/tracking';
import { noop } from '@/lib/values';
import { useCreateJobRunWithoutRefill, useUpdateJobRun } from '../jobs/changes';
import { GET_CURRENT_JOB_RUN } from '../jobs/graphql/documents';
import { WithFarm } from './FarmOfJob';
import { forgetPress, forgetPressesOn, type Press, useRunPresses } from './presses';
import { useJobTrackingStore } from './store';

const TRY_AGAIN_MS = 5000;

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

function Sender({ press }: { press: Press }) {
  const client = useApolloClient();
  const recorder = useTrackRecorder();
  const driverId = useProfile().id;
  const createRun = useCreateJobRunWithoutRefill();
  const updateRun = useUpdateJobRun();
  const handleError = useApiErrorHandler();
  const [tries, setTries] = useState(0);
  const { key, farmId: locationId, jobId, status, at } = press;
  const current = { query: GET_CURRENT_JOB_RUN, variables: { locationId, jobId } };

  const send = useEffectEvent(async () => {
    let run = client.readQuery(current)?.runIncompleteForDriver;
    if (!run) {
      run = await createRun({ jobId, driverId }, undefined, at);
      await recorder.nameRun({ locationId, jobId, runId: run!.id }).catch(noop); // without a database there is no track
      client.writeQuery({ ...current, data: { runIncompleteForDriver: run } });
    }
    await updateRun({ runId: run!.id, runStatus: status }, key, at);
    forgetPress(press);
    void recorder.syncCoords(); // the way that was driven without a signal, or nobody sends it until the next job
  });
  const giveUp = useEffectEvent(async (error: unknown) => {
    forgetPressesOn(jobId);
    handleError(error, status === JobRunStatusEnum.Running ? 'errors.createRun.message' : 'errors.updateRun.message');
    await client.query({ ...current, fetchPolicy: 'network-only' }).catch(noop);
    await useJobTrackingStore.getState().refetchJob().catch(noop);
    await recorder.dropUnknownRun();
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

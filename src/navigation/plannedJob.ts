import type { NavigationContainerRef, RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useLocationsContext } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { findDrawing } from '@/farm/fieldDrawing/keptRecord';
import { findPlannedJob, forgetPlannedJob, type PlannedJob } from '@/farm/jobDraft/planned';
import { countOpenLayers } from '@/lib/openLayers';
import { noop } from '@/lib/values';
import { readCode } from '@/ui/lazyPiece';
import { getActiveRouteName } from './activeRoute';
import type { Routes } from './routes';

const loadResume = async () => (await import('@/farm/jobDraft/resume')).resumePlannedJob;

/**
 * Whoever was planning a job or drawing a field when his phone closed the app, or his browser reloaded it, finds himself
 * where he was.
 */
export function usePlannedJob(container: NavigationContainerRef<Routes>): void {
  const userId = useProfile().id;
  const farmId = useLocationsContext()?.userLocation?.id;
  /** The map takes up the outline by itself, also when it is opened from a job that was being planned. */
  const resumeDrawing = async () => {
    const drawing = farmId && (await findDrawing({ userId, farmId }));
    const isAtStart = container.getRootState()?.routes.length === 1 && countOpenLayers() === 0;
    if (drawing && isAtStart) container.navigate('DrawField', { mapRegion: drawing.region });
  };
  const resume = useEffectEvent(async () => {
    const job = farmId && (await findPlannedJob({ userId, farmId }));
    if (!job) return resumeDrawing();
    const getFront = () => getActiveRouteName(container.getRootState());
    const first = getFront();
    const resumePlannedJob = await readCode(loadResume);
    // On a weak signal the code comes late. Who has gone on by then stays there, and finds his job at the next start.
    if (getFront() !== first || countOpenLayers() > 0) return;
    const open: PlannedJob['steps'] = (container.getRootState()?.routes ?? []) as RouteProp<Routes>[];
    if (open.length !== 1 || open[0].name !== 'Main') return; // a tapped message has opened the app
    forgetPlannedJob(); // the wizard keeps it anew; if it can't open, it won't at the next start either
    resumePlannedJob(job);
    container.reset({ index: job.steps.length, routes: [...open, ...job.steps] });
  });
  useEffect(() => {
    resume().catch(noop);
  }, []);
}

import type { NavigationContainerRef, RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useLocationsContext } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { findDrawing } from '@/farm/fieldDrawing/keptRecord';
import { countOpening, findPlannedJob, type PlannedJob } from '@/farm/jobDraft/planned';
import { countOpenLayers } from '@/lib/openLayers';
import { noop } from '@/lib/values';
import { readCode } from '@/ui/lazyPiece';
import { getActiveRouteName } from './activeRoute';
import { findKeptScreens, takeUp, useKeepScreens } from './keptScreens';
import type { RouteName, Routes } from './routes';

const loadResume = async () => (await import('@/farm/jobDraft/resume')).resumePlannedJob;

/**
 * Whoever was planning a job, drawing a field or filling in a form when his phone closed the app, or his browser reloaded
 * it, finds himself where he was.
 */
export function useUnfinishedWork(container: NavigationContainerRef<Routes>): void {
  const userId = useProfile().id;
  const farmId = useLocationsContext()?.userLocation?.id;
  useKeepScreens(container, { userId, farmId });
  const resume = useEffectEvent(async () => {
    const forms = await findKeptScreens({ userId, farmId });
    const job = farmId ? await findPlannedJob({ userId, farmId }) : undefined;
    // The map takes up the outline by itself, also when it is opened from a job that was being planned.
    const drawing = farmId && !job ? await findDrawing({ userId, farmId }) : undefined;
    const getFront = () => getActiveRouteName(container.getRootState());
    const first = getFront();
    const resumePlannedJob = job && (await readCode(loadResume));
    // On a weak signal the code comes late. Who has gone on by then stays there, and finds his work at the next start.
    if (getFront() !== first || countOpenLayers() > 0) return;
    const open: PlannedJob['steps'] = (container.getRootState()?.routes ?? []) as RouteProp<Routes>[];
    const start: RouteName = farmId ? 'Main' : 'OnboardingNameInput';
    if (open.length !== 1 || open[0].name !== start) return; // a tapped message has opened the app
    const screens: PlannedJob['steps'] = forms.map(({ key, name, params }) => ({ key, name, params }));
    if (drawing) screens.unshift({ name: 'DrawField', params: { mapRegion: drawing.region } });
    if (job) {
      countOpening(job);
      resumePlannedJob?.(job);
      screens.unshift(...job.steps);
    }
    if (screens.length === 0) return;
    takeUp(forms);
    const routes = screens[0].name === start ? screens : [...open, ...screens];
    container.reset({ index: routes.length - 1, routes });
  });
  useEffect(() => {
    resume().catch(noop);
  }, []);
}

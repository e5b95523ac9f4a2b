import { NavigationContainerRefContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { create } from 'zustand';
import { atSignOut, beforeSignOut } from '@/core/auth/atSignOut';
import { readOwner } from '@/core/auth/idToken';
import { onSignedIn } from '@/core/auth/session';
import { useLocationsContext } from '@/core/currentFarm';
import { t } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { onAppStateChange } from '@/platform/appState';
import { shareText } from '@/platform/shareSheet';
import { createWaitingList } from '@/platform/storage';

type News = {
  /** The same is told once. */
  key: string;
  title: string;
  message: string;
  /** Can be opened from there. */
  job?: { id: string; farmId: string };
  /** No record tells it: he is told again until he has written it down. */
  isOnlyHere?: boolean;
};

const useNews = createWaitingList<News>('driverNews', { onNoRoom: noop, readOwner, readEarlier: () => [] });
/** What he has put off: he hears it again when he comes back to the app, and before he leaves it to somebody else. */
const usePutOff = create<{ keys: readonly string[] }>(() => ({ keys: [] }));
const tellAgain = () => usePutOff.setState({ keys: [] });
onAppStateChange((state) => state === 'active' && tellAgain());

beforeSignOut(async () => {
  tellAgain();
  return !useNews.getState().waiting.some(({ isOnlyHere }) => isOnlyHere);
});
atSignOut(useNews.clear);
onSignedIn(() => void useNews.readAgain());

/** What a driver has to hear of his work. It may come while the phone is in his pocket: it stays until he has read it. */
export const tellDriver = (told: News) =>
  useNews.setState(({ waiting }) => ({
    waiting: waiting.some(({ key }) => key === told.key) ? waiting : [...waiting, told],
  }));

/** Tells one after the other, whatever screen is shown. */
export function DriverNews() {
  const navigation = use(NavigationContainerRefContext);
  const farms = useLocationsContext();
  const putOff = usePutOff(({ keys }) => keys);
  const next = useNews(({ waiting }) => waiting.find(({ key }) => !putOff.includes(key)));
  const open = useEffectEvent(({ id: jobId, farmId }: NonNullable<News['job']>) => {
    navigation?.navigate('JobSummary', { jobId }); // first: a form that is covered stays with its farm
    void farms?.setCurrentLocationId(farmId);
  });
  const tell = useEffectEvent(({ key, title, message, job, isOnlyHere }: News) => {
    const note = () => useNews.setState(({ waiting }) => ({ waiting: waiting.filter((one) => one.key !== key) }));
    const tellToKeep = () =>
      showAlert(title, message, [
        {
          text: t('dataSharing.later'),
          style: 'cancel',
          onPress: () => usePutOff.setState(({ keys }) => ({ keys: [...keys, key] })),
        },
        {
          text: t('labels.share'),
          onPress: () => void shareText(title, `${title}\n\n${message}`).catch(noop).then(tellToKeep),
        },
        { text: t('jobs.lostWork.isWrittenDown'), onPress: note },
      ]);
    if (isOnlyHere) return tellToKeep();
    const openJob = () => {
      note();
      if (job) open(job);
    };
    const goToJob = { text: t('productInventory.goToJob'), onPress: openJob };
    showAlert(title, message, [{ text: t('labels.ok'), style: 'cancel', onPress: note }, ...(job ? [goToJob] : [])]);
  });
  useEffect(() => {
    if (next) tell(next);
  }, [next?.key]);
  return null;
}

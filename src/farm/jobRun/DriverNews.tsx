import { NavigationContainerRefContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { atSignOut } from '@/core/auth/atSignOut';
import { useLocationsContext } from '@/core/currentFarm';
import { t } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { createWaitingList } from '@/platform/storage';

type News = {
  /** The same is told once. */
  key: string;
  title: string;
  message: string;
  /** Can be opened from there. */
  job?: { id: string; farmId: string };
};

const useNews = createWaitingList<News>('driverNews', { onNoRoom: noop, readEarlier: () => [] });
atSignOut(useNews.clear);

/** What a driver has to hear of his work. It may come while the phone is in his pocket: it stays until he has read it. */
export const tellDriver = (told: News) =>
  useNews.setState(({ waiting }) => ({
    waiting: waiting.some(({ key }) => key === told.key) ? waiting : [...waiting, told],
  }));

/** Tells one after the other, whatever screen is shown. */
export function DriverNews() {
  const navigation = use(NavigationContainerRefContext);
  const farms = useLocationsContext();
  const next = useNews(({ waiting }) => waiting[0]);
  const open = useEffectEvent(({ id: jobId, farmId }: NonNullable<News['job']>) => {
    navigation?.navigate('JobSummary', { jobId }); // first: a form that is covered stays with its farm
    void farms?.setCurrentLocationId(farmId);
  });
  const tell = useEffectEvent(({ key, title, message, job }: News) => {
    const note = () => useNews.setState(({ waiting }) => ({ waiting: waiting.filter((one) => one.key !== key) }));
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

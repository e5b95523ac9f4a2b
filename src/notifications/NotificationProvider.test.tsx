import { act, render, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { openFarm } from '@/core/testing/openFarm';
import { JOBS } from '../../backend/features/jobs/records';
import { notify } from '../../backend/notices';
import { NotificationProvider, useNotificationControls, useUnseenItems } from './index';

/** The farmer's news, as any screen reads them. */
function openNews() {
  const { Providers, ...farm } = openFarm();
  const news = {} as ReturnType<typeof useNotificationControls> & { items: ReturnType<typeof useUnseenItems> };
  const readList = vi.fn(async () => undefined);
  let farmId = '';
  function Reader() {
    farmId = useLocation().id;
    useKeepFresh(readList);
    Object.assign(news, useNotificationControls(), { items: useUnseenItems(farmId) });
    return null;
  }
  const { unmount } = render(
    <Providers>
      <NotificationProvider>
        <Reader />
      </NotificationProvider>
    </Providers>,
  );
  return { ...farm, news, unmount, readList, getFarmId: () => farmId };
}

test('what was looked at is no longer new, here and on the server', async () => {
  const { news, getFarmId, sent } = openNews();
  await waitFor(() => expect(news.items?.totalCount).toBeGreaterThan(5));
  const { totalCount, jobIds, jobNoteIds } = news.items!;

  const [commentedJob] = jobIds;
  news.markJobAsSeen(getFarmId(), commentedJob!);
  await waitFor(() => expect(news.items!.totalCount).toBe(totalCount - 1));
  expect(news.items!.jobNoteIds).toEqual(jobNoteIds); // the comments on it are still new

  const marks = () => sent.filter((name) => name === 'MarkNotificationsAsSeen').length;
  news.markHarvestAsSeen(getFarmId(), 'not new');
  expect(marks()).toBe(1);

  news.markEverythingAsSeen(getFarmId());
  await waitFor(() => expect(news.items!.hasUpdates).toBe(false));
  news.fetchUpdates();
  await waitFor(() => expect(news.items).toBeUndefined());
});

test('what is open is read again when a notice arrives, not when one was looked at', async () => {
  const { news, getFarmId, store, context, readList } = openNews();
  await waitFor(() => expect(news.items?.hasUpdates).toBe(true));
  const { totalCount } = news.items!;
  news.markEverythingAsSeen(getFarmId());
  await waitFor(() => expect(news.items?.hasUpdates).toBeFalsy());
  news.fetchUpdates();
  await waitFor(() => expect(news.items).toBeUndefined());
  expect([totalCount > 0, readList.mock.calls.length]).toEqual([true, 0]);

  const farmId = getFarmId();
  const { id: entityId } = store.first(JOBS, { farmId })!;
  notify(store, [context.callerId], { farmId, type: 'JOB_ASSIGNED', entityId, createdById: 'somebody' });
  news.fetchUpdates();
  await waitFor(() => expect(readList).toHaveBeenCalledTimes(1));
});

test('asks every minute; a lost signal takes nothing away', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const { news, line, sent, unmount } = openNews();
  const questions = () => sent.filter((name) => name === 'GetUnseenNotifications').length;
  const passMinute = () => act(() => vi.advanceTimersByTimeAsync(60_000));
  await waitFor(() => expect(news.items?.hasUpdates).toBe(true));
  const { totalCount } = news.items!;
  line.isCut = true;
  await passMinute();
  expect([questions(), news.items?.totalCount]).toEqual([2, totalCount]);
  line.isCut = false;
  await passMinute();
  unmount();
  await passMinute();
  expect(questions()).toBe(3);
  vi.useRealTimers();
});

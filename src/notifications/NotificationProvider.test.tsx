import { act, render, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useLocation } from '@/core/currentFarm';
import { openFarm } from '@/core/testing/openFarm';
import { NotificationProvider, useNotificationControls, useUnseenItems } from './index';

/** The farmer's news, as any screen reads them. */
function openNews() {
  const { Providers, ...farm } = openFarm();
  const news = {} as ReturnType<typeof useNotificationControls> & { items: ReturnType<typeof useUnseenItems> };
  let farmId = '';
  function Reader() {
    farmId = useLocation().id;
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
  return { ...farm, news, unmount, getFarmId: () => farmId };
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

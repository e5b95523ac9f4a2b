import { ApolloLink } from '@apollo/client';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { mergeMap, ReplaySubject } from 'rxjs';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { useJobStore } from '@/farm/jobDraft/store';
import { isGrey } from '@/lib/testing/press';
import type { ScreenProps } from '@/ui/navigation';
import { SelectJobFieldScreen } from './SelectJobFieldScreen';

vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: () => null })); // needs a real browser

test('a field to sow can be pressed before it is known whether it can be, and stays in its place once it is', async () => {
  useJobStore.getState().setJobType('SOW_PLANT');
  const { client, went } = openScreen<'SelectJobField'>(SelectJobFieldScreen, { multiple: false });
  const isTime = new ReplaySubject<void>();
  const wait = new ApolloLink((operation, forward) =>
    operation.operationName === 'GetActiveSowPlantJobs'
      ? isTime.pipe(mergeMap(() => forward(operation)))
      : forward(operation),
  );
  client.setLink(wait.concat(client.link));
  fireEvent.click(await screen.findByRole('button', { name: 'View list' }));
  const field = await screen.findByRole('checkbox', { name: /Utsikten/ });
  const texts = screen.getByText(/^Utsikten/).parentElement!;
  const lines = texts.childElementCount;
  fireEvent.click(field);
  expect(went).toEqual([['ConfigureSowPlant']]);
  isTime.next();
  isTime.complete();
  await screen.findByText('Utsikten'); // an alert tells him where he is by now
  expect(isGrey(field)).toBe(true); // he comes back, and can't go on with it again
  expect(texts.childElementCount).toBe(lines);
  await act(async () => void client.refetchQueries({ include: 'active' })); // as after a driver's press has gone up
  expect(screen.getByRole('checkbox', { name: /Utsikten/ })).toBeTruthy();
});

test('the job that is made at the preview takes its own field, and nobody is told so', async () => {
  useJobStore.getState().setJobType('SOW_PLANT');
  const routes = [{ name: 'SelectJobField' }, { name: 'JobPreviewSummaryScreen' }];
  openScreen<'SelectJobField'>(
    (props: ScreenProps<'SelectJobField'>) => {
      const navigation = Object.assign(Object.create(props.navigation), { getState: () => ({ routes }) });
      return <SelectJobFieldScreen {...props} navigation={navigation} />;
    },
    { multiple: false },
  );
  fireEvent.click(await screen.findByRole('button', { name: 'View list' }));
  const field = await screen.findByRole('checkbox', { name: /Utsikten/ });
  fireEvent.click(field);
  await waitFor(() => expect(isGrey(field)).toBe(true));
  expect(screen.queryByText('Utsikten')).toBeNull();
});

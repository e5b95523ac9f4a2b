import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { FIELDS } from '../../../backend/features/fields/fields';
import { JOBS } from '../../../backend/features/jobs/records';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openScreen } from '@/core/testing/openScreen';
import { LocationSettingsScreen } from './LocationSettingsScreen';

const getEntries = async (person: string) => {
  const { went, unmount } = openScreen(LocationSettingsScreen, undefined, { person });
  await screen.findByText('My farm');
  const buttons = screen.getAllByRole('button').map((button) => button.textContent);
  return { went, unmount, titles: buttons.join(' ') };
};

test('each role finds the settings that it may use', async () => {
  const farmer = await getEntries('farmer');
  expect(farmer.titles).toContain('Weather Stations');
  farmer.unmount();

  const crew = await getEntries('crew');
  expect(crew.titles).not.toContain('Products');
  crew.unmount();

  const advisor = await getEntries('advisor');
  expect(advisor.titles).toContain('Products & Treatments');
  expect(advisor.titles).not.toContain('Invite and manage');
});

test("the farm's form opens with its record, read-only for those who don't manage it", async () => {
  const { went } = await getEntries('crew');
  await waitFor(() => {
    screen.getByRole('button', { name: /Farm info/ }).click();
    expect(went).toMatchObject([['CreateLocation', { location: { name: 'Solberg gård' }, isDisableEditing: true }]]);
  });
});

test('the setup counts what a colleague has sprayed since', async () => {
  const { store } = openScreen(LocationSettingsScreen);
  const [spraying] = store.find(JOBS, { jobType: 'SPRAYING' });
  for (const { id } of store.find(JOBS)) store.remove(JOBS, id);
  await screen.findByText('75%');
  store.add(JOBS, spraying);
  readAgainInFront(); // as a notice about a job does, or a pull
  await screen.findByText('100%');
});

test.each([
  ['crew', '7.00 daa'],
  ['advisor', '3.00 daa'],
])('%s reads what his fields measure since a colleague has redrawn them', async (person, area) => {
  const { store } = openScreen(LocationSettingsScreen, undefined, { person });
  await screen.findByText(/^[1-9].* daa$/);
  const areas: Record<string, number> = { 'Eplehagen øst': 3000, Storåkeren: 4000 };
  for (const { id, name } of store.find(FIELDS)) store.change(FIELDS, id, { areaSize: areas[name] ?? 0 });
  act(readAgainInFront);
  await screen.findByText(area);
});

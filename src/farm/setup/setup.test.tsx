import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { FARMS } from '../../../backend/features/farms';
import { FIELDS } from '../../../backend/features/fields/fields';
import { JOBS } from '../../../backend/features/jobs/records';
import type { Kind, Store } from '../../../backend/store/store';
import { useGuideButtonStore } from '@/core/currentFarm';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { GuideButton } from './guide/GuideButton';
import { type FarmSetupValues, getProgressPercentage, listSteps } from './steps';

const values: FarmSetupValues = {
  FARM: true,
  FIELDS: true,
  MODIFY_FIELDS: false,
  EQUIPMENT: true,
  SPRAY_JOB: true,
  CUADERNO: false,
  MEMBERS: undefined,
  REPORT: false,
};

test.each([
  ['GLOBAL', 'FARM FIELDS SPRAY_JOB MEMBERS', 75],
  ['GERMAN', 'FARM FIELDS SPRAY_JOB MEMBERS', 75],
  ['SIEX', 'FIELDS EQUIPMENT SPRAY_JOB CUADERNO MEMBERS', 60],
  ['SWISS', 'FIELDS MODIFY_FIELDS SPRAY_JOB MEMBERS REPORT', 40],
] as const)('the steps on a farm of type %s', (type, ids, percentage) => {
  const steps = listSteps(type, values);
  expect(steps.map(({ id }) => id).join(' ')).toBe(ids);
  expect(getProgressPercentage(steps)).toBe(percentage);
});

const open = (prepare: (store: Store, farmId: string) => void, person?: string) => {
  const opened = openScreen(() => <GuideButton />, undefined, { person });
  prepare(opened.store, opened.store.find(FARMS)[0].id);
  return opened;
};
const removeAll = (store: Store, ...kinds: Kind<{ farmId: string }>[]) => {
  for (const kind of kinds) for (const { id } of store.find(kind)) store.remove(kind, id);
};

test.each([
  ['Add new field', 'DrawField', (store: Store) => removeAll(store, FIELDS, JOBS)],
  ['Record first spray job', 'SelectJobField', (store: Store) => removeAll(store, JOBS)],
  [
    /^Take product stock \(6.32\)/,
    'SelectProductMissingStock',
    (store: Store, farmId: string) => void store.change(FARMS, farmId, { hideProductInventoryPopup: false }),
  ],
])('"%s" is the next step, and begins with %s', async (title, route, prepare) => {
  const { went } = open(prepare);
  await press(title);
  expect((went as [string][]).map(([name]) => name)).toEqual([route]);
});

test('a card that was put away stays away, and crew has none', async () => {
  const { unmount } = open((store) => removeAll(store, JOBS));
  await screen.findByText('Record first spray job');
  act(() => useGuideButtonStore.getState().hideButton());
  expect(screen.queryByText('Record first spray job')).toBeNull();
  unmount();
  useGuideButtonStore.getState().resetStore();

  const { sent } = open((store) => removeAll(store, JOBS), 'crew');
  await waitFor(() => expect(sent).toContain('GetProfile'));
  await new Promise((done) => setTimeout(done, 100));
  expect(screen.queryByText('Record first spray job')).toBeNull();
  expect(sent).not.toContain('GetOneJob');
});

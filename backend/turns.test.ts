import { expect, test } from 'vitest';
import { FARMS } from './features/farms';
import { openBackend } from './testing/openBackend';

const PAGE = 'content { id author { id } fields { id geometry { x y } } trackRaw { logDate } }';

test.each([
  [
    'many lists',
    Array.from({ length: 15 }, (_, index) => `list${index}: getJobs(locationId: $farm) { ${PAGE} }`).join(),
  ],
  ['one long list', `list14: getJobs(locationId: $farm) { ${PAGE} }`],
])('whoever asks for %s keeps nobody else waiting', async (_, lists) => {
  const crew = openBackend('crew');
  const manager = openBackend('manager', crew.store);
  const farm = crew.store.find(FARMS)[0].id;
  const answered: string[] = [];
  const much = crew
    .ask(`query ($farm: ID!) { ${lists} }`, { farm })
    .then(({ list14 }) => answered.push(`much, to the end: ${list14.content.length > 100}`));
  const little = manager
    .ask('query ($farm: ID!) { getJobStats(locationId: $farm) { name } }', { farm })
    .then(() => answered.push('little'));
  await Promise.all([much, little]);
  expect(answered).toEqual(['little', 'much, to the end: true']);
});

test('what somebody saves does not wait for the long list that he is reading', async () => {
  const { ask, store } = openBackend('manager');
  const farm = store.find(FARMS)[0].id;
  const answered: string[] = [];
  const list = ask(`query ($farm: ID!) { getJobs(locationId: $farm) { ${PAGE} } }`, { farm });
  const change = ask('mutation ($farm: ID!) { markNotificationsAsSeen(locationId: $farm, notificationIds: []) }', {
    farm,
  });
  await Promise.all([list.then(() => answered.push('list')), change.then(() => answered.push('change'))]);
  expect(answered).toEqual(['change', 'list']);
});

import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { LABELS } from './labels';

test('a farm keeps its labels, an advisor his own for all farms, each name once', async () => {
  const { store } = openBackend();
  for (const { id } of store.find(LABELS)) store.remove(LABELS, id);
  const [valley, , orchards] = store.find(FARMS);
  const as = (person: string, farm = valley.id) => {
    const { ask } = openBackend(person, store);
    const owner = person === 'advisor' ? 'Account' : 'Location';
    const run = async (call: string, variables: { id?: string; name?: string }) => {
      const declared = Object.keys(variables).map((name) => `$${name}: ${name === 'id' ? 'ID!' : 'String!'}`);
      const source = `mutation ($farm: ID!, ${declared}) { label: ${call} { id name } }`;
      return (await ask(source, { farm, ...variables })).label;
    };
    return {
      list: async () =>
        (
          await ask(`query ($farm: ID!) { labels: get${owner}Labels(locationId: $farm) { name } }`, { farm })
        ).labels.map(({ name }: { name: string }) => name),
      create: (name: string) => run(`create${owner}Label(locationId: $farm, name: $name)`, { name }),
      rename: (id: string, name: string) =>
        run(`update${owner}Label(locationId: $farm, labelId: $id, name: $name)`, { id, name }),
      remove: (id: string) => run(`delete${owner}Label(locationId: $farm, labelId: $id)`, { id }),
    };
  };
  const [crew, manager, advisor] = [as('crew'), as('manager'), as('advisor')];
  const weeds = await crew.create(' Weeds ');
  expect(await manager.create('Weeds')).toEqual(weeds);
  const frost = await manager.create('Frost');
  await expect(manager.rename(frost.id, 'Weeds')).rejects.toThrow('Another label');
  await expect(manager.rename(frost.id, ' ')).rejects.toThrow('needs a name');
  await manager.rename(frost.id, 'Hail');
  const own = await advisor.create('Scab');
  await expect(advisor.remove(weeds.id)).rejects.toThrow('no such');
  await expect(manager.remove(own.id)).rejects.toThrow('no such');
  expect([await crew.list(), await advisor.list(), await as('advisor', orchards.id).list()]).toEqual([
    ['Weeds', 'Hail'],
    ['Scab'],
    ['Scab'],
  ]);
  await crew.remove(weeds.id);
  expect(await manager.list()).toEqual(['Hail']);
});

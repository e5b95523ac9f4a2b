import { parse, subscribe, type ExecutionResult } from 'graphql';
import { afterEach, expect, test, vi } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';

afterEach(() => void vi.useRealTimers());

test('the latest question is answered once, to whoever asked, also when he listens again later', async () => {
  vi.useFakeTimers();
  const { store } = openBackend();
  const farm = store.find(FARMS)[0].id;
  const listen = async (person: string) => {
    const { schema, context: contextValue } = openBackend(person, store);
    const document = parse('subscription { notificationX { messages { content } } }');
    const events = (await subscribe({ schema, document, contextValue })) as AsyncGenerator<ExecutionResult>;
    const heard: unknown[] = [];
    void (async () => {
      for await (const { data } of events) heard.push((data as any).notificationX.messages[0].content);
    })();
    return { heard, stop: () => events.return(undefined) };
  };
  const { ask } = openBackend('crew', store);
  const { id } = await ask('mutation ($farm: ID!) { id: createFieldNote(locationId: $farm) }', { farm });
  const check = (url: string[]) =>
    ask(
      `mutation ($farm: ID!, $id: ID!, $url: [String!]!) {
        submitFieldNoteImageToProcess(locationId: $farm, fieldId: "1", fieldNoteId: $id, url: $url, advice: PESTS_AND_DISEASES)
      }`,
      { farm, id, url },
    );
  const [crew, manager] = [await listen('crew'), await listen('manager')];
  await check(['a']);
  await vi.advanceTimersByTimeAsync(1000);
  await check(['a', 'b']);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(crew.heard).toEqual([expect.stringContaining('the 2 photos')]);

  await crew.stop(); // the phone was locked
  await check(['a']);
  await vi.advanceTimersByTimeAsync(60_000);
  const again = await listen('crew');
  await vi.advanceTimersByTimeAsync(1000);
  expect(again.heard).toEqual([expect.stringContaining('the photo')]);
  expect([crew.heard.length, manager.heard]).toEqual([1, []]);
  await Promise.all([again.stop(), manager.stop()]);
  expect(vi.getTimerCount()).toBe(0);
});

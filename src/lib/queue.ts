import { noop } from './values';

/** Runs tasks one after another, in the order in which they were given. One that fails holds up none of the others. */
export function makeQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const result = last.then(task);
    last = result.catch(noop);
    return result;
  };
}

import type { Context } from './context';
import { refusal } from './errors';
import type { Store } from './store/store';

export const refuse = (): never => {
  throw refusal('RECORD_HAS_CHANGED', 'Somebody else was faster');
};

/**
 * A change that was made from an older record would undo what somebody else has saved in it since: it is refused. Answers
 * the store through which the mutation writes. That refuses, too, where any other record was changed since then.
 */
export function refuseOvertaken({ store, madeFrom }: Context): Store {
  if (!madeFrom) return store;
  const readings = Object.entries(madeFrom);
  if (readings.some(([id, lastWrite]) => store.lastWrite(id) > lastWrite)) refuse();

  const [read, now] = [Math.min(...Object.values(madeFrom)), store.lastWrite()];
  const check = <Result>(id: string, write: () => Result): Result => {
    const last = store.lastWrite(id);
    const result = write();
    const isOvertaken = last > read && last <= now; // what follows is the mutation's own work
    if (isOvertaken && store.lastWrite(id) > last) refuse();
    return result;
  };
  const checked: Pick<Store, 'change' | 'replace' | 'remove'> = {
    change: (kind, id, changes) => check(id, () => store.change(kind, id, changes)),
    replace: (kind, id, data) => check(id, () => store.replace(kind, id, data)),
    remove: (kind, id) => check(id, () => store.remove(kind, id)),
  };
  return Object.assign(Object.create(store) as Store, checked);
}

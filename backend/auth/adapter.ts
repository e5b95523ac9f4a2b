import type { Adapter, AdapterPayload } from 'oidc-provider';
import { isAtMost } from '../store/search';
import { kind, type Store } from '../store/store';

/** A code, token, session or the like of the identity provider. */
interface GrantedRecord {
  model: string;
  key: string;
  payload: AdapterPayload;
  grantId?: string;
  uid?: string;
}

const GRANTED = kind<GrantedRecord>('granted');

const inSeconds = () => Math.floor(Date.now() / 1000);

/** Whoever is signed in gets a new access token each hour, and the library leaves those that have run out. */
function removeExpired(store: Store): void {
  for (const id of store.search(GRANTED, isAtMost('payload.exp', inSeconds()))) store.remove(GRANTED, id);
}

/** Lets the identity provider keep its state in the store, so that people stay signed in when the server restarts. */
export function makeAdapter(store: Store) {
  return (model: string): Adapter => {
    const find = (match: Partial<Pick<GrantedRecord, 'key' | 'uid'>>) => store.first(GRANTED, { model, ...match });
    const remove = (record: { id: string } | undefined) => record && store.remove(GRANTED, record.id);
    return {
      async upsert(key, payload) {
        const record = { model, key, payload, grantId: payload.grantId, uid: payload.uid };
        const held = find({ key });
        if (held) return void store.change(GRANTED, held.id, record);
        store.atomic(() => {
          removeExpired(store);
          store.add(GRANTED, record);
        });
      },
      find: async (key) => find({ key })?.payload,
      findByUid: async (uid) => find({ uid })?.payload,
      findByUserCode: async () => undefined,
      async consume(key) {
        const held = find({ key })!;
        store.change(GRANTED, held.id, { payload: { ...held.payload, consumed: inSeconds() } });
      },
      destroy: async (key) => void remove(find({ key })),
      revokeByGrantId: async (grantId) => store.find(GRANTED, { grantId }).forEach(remove),
    };
  };
}

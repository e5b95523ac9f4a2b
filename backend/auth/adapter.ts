import { errors, type Adapter, type AdapterPayload } from 'oidc-provider';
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
  const hasExpired = isAtMost('payload.exp', inSeconds());
  for (const id of store.search(GRANTED, hasExpired, ['id'], ['payload.exp'])) store.remove(GRANTED, id);
}

/** Sign-in pages that wait for a choice, and characters of what is known of one. The app's have 800. */
const MOST_PAGES = 50_000;
const LONGEST_PAGE = 5000;

/** Anybody can open the sign-in page, as often as he likes: nothing of it is written, and the oldest make room. */
function keepOpenPages(): Adapter {
  const pages = new Map<string, AdapterPayload>();
  return {
    async upsert(key, payload) {
      if (JSON.stringify(payload).length > LONGEST_PAGE) throw new errors.InvalidRequest('This request is too long');
      pages.set(key, payload);
      if (pages.size > MOST_PAGES) pages.delete(pages.keys().next().value!);
    },
    find: async (key) => pages.get(key),
    findByUid: async () => undefined,
    findByUserCode: async () => undefined,
    async consume() {},
    destroy: async (key) => void pages.delete(key),
    async revokeByGrantId() {},
  };
}

/** Lets the identity provider keep its state in the store, so that people stay signed in when the server restarts. */
export function makeAdapter(store: Store) {
  return (model: string): Adapter => {
    if (model === 'Interaction') return keepOpenPages();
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

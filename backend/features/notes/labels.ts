import { badInput, notFound } from '../../errors';
import type { Resolvers } from '../../schema/types';
import { kind, type Store, type Stored } from '../../store/store';

/** What notes are grouped by: a farm's own, or an advisor's own for all farms */
export interface LabelRecord {
  farmId?: string;
  accountId?: string;
  name: string;
}

type Owner = { farmId: string } | { accountId: string };

export const LABELS = kind<LabelRecord>('label');

const findByName = (store: Store, owner: Owner, text: string): [name: string, held?: Stored<LabelRecord>] => {
  const name = text.trim();
  if (!name) throw badInput('A label needs a name');
  return [name, store.find(LABELS, owner).find((label) => label.name === name)];
};

/** Two people may write down the same one: notes know it by its name, so there is one. */
function addLabel(store: Store, owner: Owner, text: string): Stored<LabelRecord> {
  const [name, held] = findByName(store, owner, text);
  return held ?? store.add(LABELS, { ...owner, name });
}

function ownLabel(store: Store, owner: Owner, id: string): Stored<LabelRecord> {
  const label = store.find(LABELS, owner).find((one) => one.id === id);
  if (!label) throw notFound(LABELS.name);
  return label;
}

function renameLabel(store: Store, owner: Owner, id: string, text: string): Stored<LabelRecord> {
  const label = ownLabel(store, owner, id);
  const [name, held] = findByName(store, owner, text);
  if (held && held.id !== id) throw badInput('Another label has this name');
  return store.change(LABELS, label.id, { name });
}

function deleteLabel(store: Store, owner: Owner, id: string): Stored<LabelRecord> {
  const label = ownLabel(store, owner, id);
  store.remove(LABELS, id);
  return label;
}

export const labels: Resolvers = {
  Query: {
    getLocationLabels: (_, { locationId: farmId }, { store }) => store.find(LABELS, { farmId }),
    getAccountLabels: (_, _args, { store, callerId: accountId }) => store.find(LABELS, { accountId }),
  },
  Mutation: {
    createLocationLabel: (_, { locationId: farmId, name }, { store }) => addLabel(store, { farmId }, name),
    updateLocationLabel: (_, { locationId: farmId, labelId, name }, { store }) =>
      renameLabel(store, { farmId }, labelId, name),
    deleteLocationLabel: (_, { locationId: farmId, labelId }, { store }) => deleteLabel(store, { farmId }, labelId),
    createAccountLabel: (_, { name }, { store, callerId: accountId }) => addLabel(store, { accountId }, name),
    updateAccountLabel: (_, { labelId, name }, { store, callerId: accountId }) =>
      renameLabel(store, { accountId }, labelId, name),
    deleteAccountLabel: (_, { labelId }, { store, callerId: accountId }) => deleteLabel(store, { accountId }, labelId),
  },
};

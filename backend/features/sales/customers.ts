import { randomUUID } from 'node:crypto';
import { recordOf } from '../../access';
import { badInput, notFound } from '../../errors';
import type { CustomerInput, Resolvers } from '../../schema/types';
import { one } from '../../store/references';
import type { Store } from '../../store/store';
import { FILES, isUploadedFor, saveUpload } from '../files';
import { CUSTOMERS, SALES, type CustomerRecord } from './records';

/** The app names a picture by its file's name, of which each upload has one of its own. */
function findPicture(store: Store, farmId: string, filename: string, held?: CustomerRecord): string {
  const own = store.get(FILES, held?.imageId);
  if (own?.filename === filename) return own.id;
  const picture = store.find(FILES, { filename }).find((file) => isUploadedFor(file, farmId, 'customer'));
  if (!picture) throw notFound('picture');
  return picture.id;
}

function readCustomer(
  store: Store,
  farmId: string,
  { imageName, archived, ...input }: CustomerInput,
  held?: CustomerRecord,
): CustomerRecord {
  const name = input.name.trim();
  if (!name) throw badInput('A customer has a name');
  return {
    ...input,
    name,
    farmId,
    archived: archived ?? held?.archived ?? false,
    imageId: imageName === undefined ? held?.imageId : imageName && findPicture(store, farmId, imageName, held),
  };
}

export const customers: Resolvers = {
  Query: {
    getCustomers: (_, { locationId }, { store }) => store.find(CUSTOMERS, { farmId: locationId }),
  },
  Mutation: {
    createCustomer: (_, { locationId, input }, { store }) =>
      store.add(CUSTOMERS, readCustomer(store, locationId, input)),
    editCustomer(_, { locationId, customerId, input }, context) {
      const { store } = context;
      const held = recordOf(context, CUSTOMERS, locationId, customerId);
      const customer = store.change(CUSTOMERS, held.id, readCustomer(store, locationId, input, held));
      if (held.imageId && held.imageId !== customer.imageId) store.remove(FILES, held.imageId);
      return customer;
    },
    deleteCustomer(_, { locationId, customerId }, context) {
      const { store } = context;
      const customer = recordOf(context, CUSTOMERS, locationId, customerId);
      if (store.first(SALES, { customerId })) throw badInput('Sales name this customer');
      if (customer.imageId) store.remove(FILES, customer.imageId);
      store.remove(CUSTOMERS, customerId);
      return customer;
    },
    uploadCustomerImage: (_, { locationId, file: { name, bytes } }, { store, callerId }) =>
      saveUpload(
        store,
        { name: `${randomUUID()} ${name}`, bytes },
        { farmId: locationId, accountId: callerId, for: 'customer' },
      ),
  },
  Customer: {
    hasSales: ({ id: customerId }, _, { store }) => store.first(SALES, { customerId }) !== undefined,
    image: one(FILES, 'imageId'),
  },
};

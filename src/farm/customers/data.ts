import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { readFromList } from '@/core/readNow';
import { CREATE_CUSTOMER, DELETE_CUSTOMER, EDIT_CUSTOMER, GET_CUSTOMERS, UPLOAD_CUSTOMER_IMAGE } from './documents';

export type Customer = Api.CustomerFragment;

/** All who have ever bought something, archived ones too */
export const useCustomers = () => useQuery(GET_CUSTOMERS, { variables: { locationId: useLocation().id } });

export const useReadCustomer = readFromList(GET_CUSTOMERS, (data) => data.getCustomers);

export function useCreateCustomer() {
  const { cache } = useApolloClient();
  const locationId = useLocation().id;
  const createCustomer = change(CREATE_CUSTOMER)();
  return async (input: Api.CustomerInput, key: RecordKey): Promise<Customer> => {
    const customer = await createCustomer({ input }, key);
    // No list held yet: then there is nothing to keep up, and the next screen reads it whole.
    cache.updateQuery({ query: GET_CUSTOMERS, variables: { locationId } }, (held) => {
      const others = held?.getCustomers.filter(({ id }) => id !== customer.id); // the first answer may have been lost
      return others && { getCustomers: [...others, customer] };
    });
    return customer;
  };
}

export const useEditCustomer = change(EDIT_CUSTOMER);

export function useDeleteCustomer() {
  const { cache } = useApolloClient();
  const deleteCustomer = change(DELETE_CUSTOMER)();
  return async (customerId: string) => {
    const customer = await deleteCustomer({ customerId });
    cache.evict({ id: cache.identify(customer) }); // the lists leave out who is gone
  };
}

/** The customer then names the picture by its `filename`. */
export const useUploadCustomerImage = change(UPLOAD_CUSTOMER_IMAGE);

import { useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { createInList, deleteFromLists } from '@/core/listChanges';
import { readFromList } from '@/core/readNow';
import { CREATE_CUSTOMER, DELETE_CUSTOMER, EDIT_CUSTOMER, GET_CUSTOMERS, UPLOAD_CUSTOMER_IMAGE } from './documents';

export type Customer = Api.CustomerFragment;

/** All who have ever bought something, archived ones too */
export const useCustomers = () =>
  useQuery(GET_CUSTOMERS, { variables: { locationId: useLocation().id }, fetchPolicy: 'cache-and-network' });

export const useReadCustomer = readFromList(GET_CUSTOMERS, (data) => data.getCustomers);

export const useCreateCustomer = createInList(CREATE_CUSTOMER, GET_CUSTOMERS);

export const useEditCustomer = change(EDIT_CUSTOMER);

export const useDeleteCustomer = deleteFromLists(DELETE_CUSTOMER);

/** The customer then names the picture by its `filename`. */
export const useUploadCustomerImage = change(UPLOAD_CUSTOMER_IMAGE);

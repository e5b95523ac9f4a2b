import type { ApolloClient } from '@apollo/client';
import { noop } from '@/lib/values';
import { GET_ADVISOR_FIELDS, GET_FIELDS } from './documents';

/** After something that closes or opens fields, or changes what they grow. Until the answer is there they stay as they were. */
export const readFieldsAgain = (client: ApolloClient, locationId: string, isAdvisor: boolean): void =>
  void client
    .query({
      query: isAdvisor ? GET_ADVISOR_FIELDS : GET_FIELDS,
      variables: { locationId },
      fetchPolicy: 'network-only',
    })
    .catch(noop);

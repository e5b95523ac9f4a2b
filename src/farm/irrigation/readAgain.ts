import type { ApolloClient } from '@apollo/client';
import { noop } from '@/lib/values';
import { GET_IRRIGATION_ZONES } from './documents';

/**
 * After something that changes what grows on the fields of a zone. Until the answer is there the zones stay as they were, also in
 * a dead spot. Whoever has not looked at them yet reads them when he does.
 */
export function readZonesAgain(client: ApolloClient, locationId: string): void {
  const question = { query: GET_IRRIGATION_ZONES, variables: { locationId } };
  if (client.readQuery(question)) client.query({ ...question, fetchPolicy: 'network-only' }).catch(noop);
}

import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useMutation } from '@apollo/client/react';
import { readStale } from '@/core/change';
import { readJobsOnScreen } from '@/core/graphql/jobsOnScreen';
import { withRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { ownerVariables, useOwner, type Owner } from '@/core/owner';
import { wait } from '@/lib/values';
import { readFieldsAgain } from '../fields/readAgain';

type OwnVariables<Variables> = Omit<Variables, 'locationId' | 'accountId'>;

/**
 * Changes the products of the farm, or of the advisor, by a pair of documents from `forOwner`. It fails as the server does.
 * `delay` is how long the server's lists take to follow, in milliseconds.
 */
export function useProductChange<Data, Variables extends OperationVariables>(
  getDocument: (owner: Owner) => TypedDocumentNode<Data, Variables>,
  delay = 0,
) {
  const owner = useOwner();
  const [change, { client }] = useMutation(getDocument(owner));
  return async (ownVariables: OwnVariables<Variables>, key?: RecordKey): Promise<Data> => {
    const variables = { ...ownVariables, ...ownerVariables(owner) } as unknown as Variables;
    const { data } = await change({ variables, ...withRecordKey(key) });
    if (delay) await wait(delay);
    readStale(client, 'products', 'offers', 'labels', 'jobs');
    if ('locationId' in variables) {
      readFieldsAgain(client, String(variables.locationId), false); // a label closes them
      readJobsOnScreen(client);
    }
    return data!;
  };
}

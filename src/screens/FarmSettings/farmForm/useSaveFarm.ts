import { useApolloClient } from '@apollo/client/react';
import { readStale } from '@/core/change';
import { useUpdateLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';

/** Saves the farm. Its seasons bound many figures, and its country has a catalogue of products. */
export function useSaveFarm() {
  const client = useApolloClient();
  const updateLocation = useUpdateLocation();
  return async (input: Api.LocationInput): Promise<void> => {
    await updateLocation(input);
    readStale(client, 'offers', 'jobs', 'notes', 'hours', 'harvests', 'sales', 'economics');
  };
}

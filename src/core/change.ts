import type { TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useLocation } from './currentFarm';
import { readAgain } from './graphql/readAgain';
import { type RecordKey, withRecordKey } from './graphql/recordKeys';

/** What the server lists and reckons, by subject: the root fields that a change of it makes untrue */
export const ROOT_FIELDS = {
  jobs: ['getJobs', 'getJobStats'],
  labels: ['getProductFieldAlerts', 'getMaxVolumePerApplicationAlert', 'getMaxVolumePerSeasonAlert'],
  notes: ['fieldNotes', 'getFieldNoteStats'],
  hours: ['getTimesheets', 'getTimesheetStats'],
  harvests: ['getHarvest', 'getAggregatedHarvest'],
  storage: ['getHarvestBatches', 'getAggregatedHarvestBatches', 'getVarietiesInStorage'],
  sales: ['getSales', 'getAggregatedSales'],
  customers: ['getCustomers'],
  stock: [
    'getProductInventoryMovements',
    'getStockProductInventories',
    'getProductInventoryCostStats',
    'getStockProductInventoryByProductId',
  ],
  zones: ['getIrrigationZones', 'getFieldCoverage'],
  economics: [
    'getFieldHarvestPerSeason',
    'getFieldWorkHoursPerSeason',
    'getAggregatedWorkingHoursCost',
    'getAggregatedProductsCost',
    'getFieldCompliance',
  ],
} as const;
type Subject = keyof typeof ROOT_FIELDS;

/** A hook that gives the function for one change, which takes what the mutation wants beside the farm. */
export const change = <Data extends object, Variables extends { locationId: string }>(
  mutation: TypedDocumentNode<Data, Variables>,
  ...stale: Subject[]
) =>
  function useChange() {
    const client = useApolloClient();
    const locationId = useLocation().id;
    return async (variables: Omit<Variables, 'locationId'>, key?: RecordKey): Promise<Data[keyof Data]> => {
      const { data } = await client.mutate({
        mutation: mutation as TypedDocumentNode<Data>,
        variables: { locationId, ...variables },
        ...withRecordKey(key),
        ...readAgain(...stale.flatMap((subject) => ROOT_FIELDS[subject])),
      });
      return Object.values(data as Data)[0] as Data[keyof Data];
    };
  };

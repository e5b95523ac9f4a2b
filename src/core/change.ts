import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import type { DoneAt } from '@/lib/steadyClock';
import { useLocation } from './currentFarm';
import { readAgain } from './graphql/readAgain';
import { type RecordKey, withRecordKey } from './graphql/recordKeys';

/** What the server lists and reckons, by subject: the root fields that a change of it makes stale */
export const ROOT_FIELDS = {
  products: [
    'locationProducts',
    'accountProducts',
    'locationProduct',
    'accountProduct',
    'getLocationProductStats',
    'getAccountProductStats',
  ],
  /** What catalogues and partners have that nobody has taken over yet */
  offers: [
    'getGovernmentTreatmentsForLocation',
    'getGovernmentTreatmentsForAccount',
    'getCompanyTreatmentsForLocation',
    'getCompanyTreatmentsForAccount',
    'getLibraryTreatmentsForLocation',
    'getLibraryTreatmentsForAccount',
  ],
  causes: ['getLocationCauses', 'getAccountCauses'],
  /** Companies and the Spanish register list the farm's people, too. */
  members: ['members', 'locationCompanyMembers', 'getSiexMembers'],
  /** Companies that have access to farms or ask for it; they do so by a notification, too. */
  companies: [
    'locationCompanyInvites',
    'locationEnterpriseCompanyAccess',
    'getNotifications',
    'getUnseenNotifications',
  ],
  jobs: ['getJobs', 'getJobStats', 'getSiexCuadernoDashboard'],
  /** What labels say about planned jobs */
  labels: ['getProductFieldAlerts', 'getMaxVolumePerApplicationAlert', 'getMaxVolumePerSeasonAlert'],
  notes: ['fieldNotes', 'getFieldNoteStats'],
  teams: ['getTeams'],
  noteLabels: ['getLocationLabels', 'getAccountLabels'],
  timeSettings: ['getTimesheetSettings'],
  hours: ['getTimesheets', 'getTimesheet', 'getTimesheetStats'],
  harvests: ['getHarvest', 'getAggregatedHarvest', 'getSiexCuadernoDashboard'],
  storage: ['getHarvestBatches', 'getAggregatedHarvestBatches', 'getVarietiesInStorage'],
  sales: ['getSales', 'getAggregatedSales'],
  customers: ['getCustomers'],
  stock: [
    'getProductInventoryMovements',
    'getStockProductInventories',
    'getProductInventoryCostStats',
    'getStockProductInventoryByProductId',
    'getProductInventoryPurchase',
    'getProductInventoryRecount',
    'getProductInventoryDispose',
    'getProductInventoryConsumption',
  ],
  farmSize: ['getFarmSize'],
  zones: ['getIrrigationZones', 'getFieldCoverage'],
  valves: ['getValves'],
  economics: [
    'getFieldHarvestPerSeason',
    'getFieldWorkHoursPerSeason',
    'getAggregatedWorkingHoursCost',
    'getAggregatedProductsCost',
    'getFieldCompliance',
  ],
} as const;
export type Subject = keyof typeof ROOT_FIELDS;

/** Options of a mutation after which whatever shows these subjects is read again: `useMutation(…, makesStale('causes'))` */
export const makesStale = (...subjects: Subject[]) => readAgain(...subjects.flatMap((subject) => ROOT_FIELDS[subject]));

/** Reads again whatever shows these subjects, after a change that is saved already: nobody waits for it. */
export function readStale(client: ApolloClient, ...subjects: Subject[]): void {
  const { update: updateCache, onQueryUpdated } = makesStale(...subjects);
  void client.refetchQueries({ updateCache, onQueryUpdated });
}

/**
 * A hook that gives the function for one change of the farm, with all that it makes stale. The function takes what the
 * mutation wants beside the farm, and the key of a record that is being made; it answers what the server made of the record.
 */
export const change = <Data extends object, Variables extends { locationId: string }>(
  mutation: TypedDocumentNode<Data, Variables>,
  ...stale: Subject[]
) =>
  function useChange() {
    const client = useApolloClient();
    const locationId = useLocation().id;
    return async (
      variables: Omit<Variables, 'locationId'>,
      key?: RecordKey,
      doneAt?: DoneAt,
    ): Promise<Data[keyof Data]> => {
      const { data } = await client.mutate({
        mutation: mutation as TypedDocumentNode<Data>,
        variables: { locationId, ...variables },
        ...withRecordKey(key, doneAt),
        ...makesStale(...stale),
      });
      return Object.values(data as Data)[0] as Data[keyof Data];
    };
  };

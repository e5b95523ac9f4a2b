import type { FieldMergeFunction, StoreObject } from '@apollo/client';
import { AreaUnitEnum } from '../schema/enums';
import { pagedList } from './pagedList';
import { WholeValuesCache } from './wholeValues';

/**
 * What makes two answers the same record. Other code builds "Notification:", "MultiLocationJobPoint:" and
 * "IrrigationZone:" followed by the id, so the general form is fixed.
 */
export function dataIdFromObject(object: Readonly<StoreObject>): string | undefined {
  const { __typename, id } = object;
  switch (__typename) {
    case 'OriginalProduct': // one product goes by several names
    case 'Cause': // records keep the one that it had
      return `${__typename}:${id}:${object.name}`;
    case 'FieldVariety': // jobs know it as it grew then
      return `${__typename}:${id}:${object.name}:${object.percentage}`;
    case 'SiexEquipment': // known by its registration only
      return `${__typename}:${object.registrationNumber}`;
    case 'Equipment': // each rate is a configuration of its own
      return `${__typename}:${id}:${(object.rate as { value?: number } | null | undefined)?.value ?? 'unrated'}`;
    default:
      return __typename && id ? `${__typename}:${id}` : undefined;
  }
}

/** Read page by page. Without its name here, each page of a list would take the place of the one before. */
const PAGED_LISTS = [
  'getJobs',
  'fieldNotes',
  'getHarvest',
  'getHarvestBatches',
  'getSales',
  'getNotifications',
  'locationProducts',
  'accountProducts',
  'getGovernmentTreatmentsForLocation',
  'getGovernmentTreatmentsForAccount',
  'getCompanyTreatmentsForLocation',
  'getCompanyTreatmentsForAccount',
  'getLibraryTreatmentsForLocation',
  'getLibraryTreatmentsForAccount',
  'getLocationCauses',
  'getAccountCauses',
  'governmentCauses',
  'getProductInventoryMovements',
  'getStockProductInventories',
];

/** The news ask for no more than the id of a job. The full one that the list of notifications shows stays held. */
const keepFullJob: FieldMergeFunction<StoreObject> = (held, arrived, { readField }) => {
  const isSameJob =
    readField('__typename', arrived) === 'Job' && held && readField('id', held) === readField('id', arrived);
  return isSameJob ? { ...held, ...arrived } : arrived;
};

/** One for the life of the process. It is emptied at each sign-in. */
export const cache = new WholeValuesCache({
  dataIdFromObject,
  possibleTypes: {
    FieldTimelineItem: ['FieldNote', 'Harvest', 'Job'],
    NotificationEntity: [
      'Job',
      'Note',
      'FieldNote',
      'FieldNoteComment',
      'Timesheet',
      'Harvest',
      'CompanyLocationInviteNotification',
    ],
  },
  typePolicies: {
    // Each copy of a job stays with the answer that brought it: lists and details select different fields of it.
    Job: { keyFields: false, merge: false },
    JobField: { keyFields: false, merge: false },
    Notification: { fields: { entity: { merge: keepFullJob }, parentEntity: { merge: keepFullJob } } },
    NotificationSettings: { keyFields: [] },
    UserLocation: {
      keyFields: ['id', 'relation'], // a person may hold two roles on one farm
      fields: {
        isImperialUnitSystem: { read: (_, { readField }) => readField('areaUnit') === AreaUnitEnum.Acres },
      },
    },
    Query: {
      fields: {
        ...Object.fromEntries(PAGED_LISTS.map((name) => [name, pagedList()])),
        getTimesheets: pagedList('timesheets'),
        // Rows without an id: the new list takes the place of the old one.
        members: { merge: false },
        getAccountLocationSetting: { merge: false },
        getUnseenNotifications: { merge: false },
      },
    },
  },
});

import type { StoreObject } from '@apollo/client';
import { AreaUnitEnum } from '../schema/enums';
import { countedList, pagedList } from './pagedList';
import { WholeValuesCache } from './wholeValues';

/**
 * What makes two answers the same record. Other code builds "Notification:", "MultiLocationJobPoint:" and
 * "IrrigationZone:" followed by the id, so the general form is fixed.
 */
export function dataIdFromObject(object: Readonly<StoreObject>): string | undefined {
  const { __typename, id } = object;
  switch (__typename) {
    case 'OriginalProduct': // one product goes by several names
      return `${__typename}:${id}:${object.name}`;
    case 'SiexEquipment': // known by its registration only
      return `${__typename}:${object.registrationNumber}`;
    case 'Equipment': // each rate is a configuration of its own
      return `${__typename}:${id}${(object.rate as { value?: number } | null | undefined)?.value ?? 'unrated'}`;
    default:
      return __typename && id ? `${__typename}:${id}` : undefined;
  }
}

const FARM_AND_FILTER = ['locationId', 'filterBy'];
const PRODUCT_FILTER = [
  'searchValue',
  'productType',
  'hasInventory',
  'isOwn',
  'fromGovernment',
  'companyId',
  'libraryId',
];
const CAUSE_FILTER = ['name', 'type'];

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
    NotificationSettings: { keyFields: [] },
    UserLocation: {
      keyFields: ['id', 'relation'], // a person may hold two roles on one farm
      fields: {
        isImperialUnitSystem: { read: (_, { readField }) => readField('areaUnit') === AreaUnitEnum.Acres },
      },
    },
    Query: {
      fields: {
        getJobs: pagedList(FARM_AND_FILTER),
        fieldNotes: pagedList(FARM_AND_FILTER),
        getHarvest: pagedList(FARM_AND_FILTER),
        getTimesheets: pagedList(FARM_AND_FILTER, 'timesheets'),
        getHarvestBatches: pagedList(FARM_AND_FILTER),
        getSales: pagedList(FARM_AND_FILTER),
        getNotifications: pagedList(['locationId']),
        locationProducts: countedList(['locationId', 'filterBy', PRODUCT_FILTER]),
        accountProducts: countedList(['accountId', 'filterBy', PRODUCT_FILTER]),
        getLocationCauses: countedList(['locationId', 'filterBy', CAUSE_FILTER]),
        getAccountCauses: countedList(['accountId', 'filterBy', CAUSE_FILTER]),
        getProductInventoryMovements: countedList(FARM_AND_FILTER),
        getStockProductInventories: countedList(FARM_AND_FILTER),
        // Rows without an id: the new list takes the place of the old one.
        members: { merge: false },
        getAccountLocationSetting: { merge: false },
        getUnseenNotifications: { merge: false },
      },
    },
  },
});

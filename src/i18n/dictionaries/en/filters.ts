/**
 * Texts for narrowing down lists and the map. An entry usually pairs the `placeholder` of a filter
 * with a text for no restriction, but the name of the latter varies: `allFields`, `allStatus` or
 * plain `all`. Date, job status, quality and irrigation zone have none, so it can't be looked up
 * by a common rule. Some keys and texts differ on purpose of wording: `changesRequested` reads
 * "Declined", and `irrigationZone` reads "System type". `selectAll` and `emptyResult` belong to no
 * single filter.
 */
export const filters = {
  jobType: {
    allJobTypes: 'All job types',
    placeholder: 'Type',
  },
  date: {
    placeholder: 'Date',
  },
  completedDate: {
    placeholder: 'Date',
    hint: 'Date will only filter completed jobs at the moment',
  },
  jobStatuses: {
    placeholder: 'Status',
  },
  reviewStatus: {
    placeholder: 'Review',
    allStatus: 'All review statuses',
    pending: 'Pending',
    approved: 'Approved',
    changesRequested: 'Declined',
  },
  causes: {
    allCauses: 'All causes',
    placeholder: 'Cause',
  },
  customer: {
    placeholder: 'Customer',
    allCustomers: 'All Customers',
  },
  variety: {
    placeholder: 'Variety',
    allVarieties: 'All varieties',
  },
  inventorySold: {
    placeholder: 'Status',
    all: 'All',
    sold: 'Sold',
    notSold: 'Not sold',
  },
  season: {
    placeholder: 'Season',
    all: 'All Seasons',
  },
  dateRange: {
    placeholder: 'Date',
    dateFrom: 'Date from',
    dateTo: 'Date to',
    incorrectDateRange: 'Incorrect date range',
    thisSeason: 'This Season',
    lastSeason: 'Last Season',
    lastMonth: 'Last month',
    label: 'Date (from-to)',
  },
  employee: {
    allEmployees: 'All employees',
    placeholder: 'Employee',
  },
  field: {
    placeholder: 'Field',
    allFields: 'All fields',
  },
  category: {
    placeholder: 'Category',
    allCategories: 'All categories',
  },
  irrigationZone: {
    placeholder: 'System type',
  },
  team: {
    placeholder: 'Team',
    allTeams: 'All teams',
  },
  quality: {
    placeholder: 'Quality',
  },
  selectAll: 'Select all',
  product: {
    placeholder: 'Product',
    allProducts: 'All products',
  },
  member: {
    placeholder: 'Member',
    allMembers: 'All members',
  },
  map: {
    monitoring: 'Monitoring',
    hazards: 'Hazards',
  },
  emptyResult: {
    title: 'No results',
    message: 'Try to change the filtering options.',
  },
  causeType: {
    label: 'Cause type',
    allTypes: 'All cause types',
    placeholder: 'Type',
  },
  causeName: {
    searchPlaceholder: 'Search cause',
  },
};

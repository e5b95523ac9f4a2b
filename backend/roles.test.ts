import { expect, test } from 'vitest';
import { MEMBERS } from './access';
import { FARMS, newFarm } from './features/farms';
import type { AccountRoleEnum } from './schema/types';
import { openBackend } from './testing/openBackend';

type Answer = Record<string, { resolve?: (...args: unknown[]) => unknown; args: readonly { name: string }[] }>;

/** What crew and advisors may change on a farm. All else is for its farmer and managers. */
const CHANGES = {
  'DRIVER ADVISOR': `updateAccountLocationSetting markNotificationsAsSeen
    acceptJob createJobPoint deleteJobPoint createEquipment createRunWithoutRefill updateRun finishRunWithoutRefill
    updateJob editCompletedDate editJobPoint uploadJobPointImage deleteJobPointImage uploadJobProductImage
    deleteJobProductImage addNoteToJob updateNoteInJob deleteNoteInJob createFieldNote publishNote updateFieldNote
    deleteFieldNote uploadFieldNoteImage deleteFieldNoteImage addFieldNoteComment submitFieldNoteImageToProcess
    submitStatisticsForFieldNote createBox`,
  DRIVER: `cancelNotStartedJob updateJobSafetyChecklist createLocationLabel updateLocationLabel deleteLocationLabel
    clockInTimesheets clockOutTimesheets submitTimesheets editSubmittedTimesheets deleteTimesheet editTeam createHarvest
    editHarvest deleteHarvest uploadHarvestImage deleteHarvestImage`,
  ADVISOR: `createAccountLabel updateAccountLabel deleteAccountLabel recommendJob createJob saveDraft deleteJob
    createCustomJobType editCustomJobType deleteCustomJobType editField approveJobReview rejectJobReview`,
};

/** What they may not even read. */
const CLOSED = {
  'DRIVER ADVISOR': `getAggregatedHarvest getFieldHarvestPerSeason hasFieldHistory getFieldWorkHoursPerSeason
    getAggregatedWorkingHoursCost getAggregatedProductsCost getSales getSaleById getAggregatedSales getCustomers
    getHarvestBatches getAggregatedHarvestBatches getVarietiesInStorage getStockProductInventories
    getStockProductInventoryByProductId getProductInventoryCostStats getProductInventoryMovements
    getProductInventoryPurchase getProductInventoryRecount getProductInventoryDispose getProductInventoryConsumption
    listWeatherLinkCredentials listMetosCredentials listSencropEmails getSiexMembers getSiexEquipments
    locationEnterpriseCompanyAccess locationCompanyMembers`,
  DRIVER: 'getFieldCompliance members',
  ADVISOR: 'getTimesheets getTimesheet getTimesheetStats getTeams getTimesheetSettings getHarvest harvestById',
};

/** Advisors keep these for themselves: whoever runs the farm has no use for them. */
const ADVISORS_ALONE = ['createAccountLabel', 'updateAccountLabel', 'deleteAccountLabel', 'recommendJob'];

/** Name neither a farm nor an account: their resolvers check the caller. A new one belongs here once its resolver does. */
const CHECKED_BY_RESOLVER = `updateAccount uploadProfileImage deleteAccount sendVerificationEmail registerUserDeviceToken
  updateNotificationSettings createLocation importSiexLocation importSwissLocation updateLocation deleteHarvestImageById`;

const words = (text: string) => text.split(/\s+/);
const namesFor = (table: Record<string, string>, role: string) =>
  Object.entries(table).flatMap(([roles, names]) => (roles.split(' ').includes(role) ? words(names) : []));

/** A farm without records, where the caller has one role. */
function openOperations(role?: AccountRoleEnum) {
  const { schema, store, context } = openBackend();
  const locationId = store.add(FARMS, newFarm({ name: 'Nygård' })).id;
  if (role) store.add(MEMBERS, { farmId: locationId, accountId: context.callerId, role });
  const operations = { mutations: schema.getMutationType()!.getFields(), queries: schema.getQueryType()!.getFields() };

  /** The operations on a farm that refuse him before they look at anything else */
  async function refused(kind: keyof typeof operations, message: string) {
    const names: string[] = [];
    const operation = { operation: kind === 'queries' ? 'query' : 'mutation' };
    for (const [name, { resolve, args }] of Object.entries(operations[kind] as Answer)) {
      if (!args.some((one) => one.name === 'locationId')) continue;
      const answer = (async () => resolve!(undefined, { locationId }, context, { fieldName: name, operation }))();
      const error = await answer.then(
        () => undefined,
        (reason: Error) => reason,
      );
      if (error?.message === message) names.push(name);
    }
    return names.toSorted();
  }
  const ofFarms = (kind: keyof typeof operations) =>
    Object.entries(operations[kind] as Answer).flatMap(([name, { args }]) =>
      args.some((one) => one.name === 'locationId') ? name : [],
    );
  return { operations, refused, ofFarms };
}

const WRONG_ROLE = 'Your role on this farm does not allow this';

test.each(['FARMER', 'MANAGER', 'DRIVER', 'ADVISOR'] as const)(
  '%s may change and read what is his, and nothing else',
  async (role) => {
    const { refused, ofFarms } = openOperations(role);
    const runsFarm = role === 'FARMER' || role === 'MANAGER';
    const allowed = namesFor(CHANGES, role);
    const closed = runsFarm ? ADVISORS_ALONE : ofFarms('mutations').filter((name) => !allowed.includes(name));
    expect(await refused('mutations', WRONG_ROLE)).toEqual(closed.toSorted());
    expect(await refused('queries', WRONG_ROLE)).toEqual(namesFor(CLOSED, role).toSorted());
  },
);

test('nobody reaches into a farm where he is no member', async () => {
  const { refused, ofFarms, operations } = openOperations();
  for (const kind of ['mutations', 'queries'] as const)
    expect(await refused(kind, 'You are not a member of this farm')).toEqual(ofFarms(kind).toSorted());
  const others = Object.entries(operations.mutations).filter(
    ([, { args }]) => !args.some(({ name }) => name === 'locationId' || name === 'accountId'),
  );
  expect(others.map(([name]) => name).toSorted()).toEqual(words(CHECKED_BY_RESOLVER).toSorted());
});

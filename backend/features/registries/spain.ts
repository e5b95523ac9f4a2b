import { MEMBERS } from '../../access';
import type { Context } from '../../context';
import { toMoment } from '../../days';
import { badInput, notFound } from '../../errors';
import type { Resolvers } from '../../schema/types';
import { isOneOf } from '../../store/search';
import type { Store } from '../../store/store';
import { REGISTERED_MACHINES } from '../equipment';
import { farmOf, FARMS, newFarm } from '../farms';
import { addField, renewField } from '../fields/changes';
import { FIELDS } from '../fields/fields';
import { callerOf, findAccountByEmail } from '../people/accounts';
import { invite } from '../people/members';
import { findImported } from './importedFarm';
import { addRegisteredPeople, FARM_PEOPLE } from './records';
import { isRegionalToken } from './regionalLogin';
import {
  findRegisteredFarms,
  getRegisteredMachines,
  readRegisteredFields,
  REGION_WITH_LOGIN,
  REGIONS,
  type RegisteredFarm,
} from './spanishRegister';

/** Others ignore the token, which the app sends along. */
function checkLogin({ store }: Context, region: string | null | undefined, reaToken: string | null | undefined): void {
  if (region === REGION_WITH_LOGIN && !isRegionalToken(store, reaToken))
    throw badInput(`${REGION_WITH_LOGIN} wants a login of its own`);
}

function registeredFarmsOf(context: Context, region: string, reaToken: string | null | undefined): RegisteredFarm[] {
  checkLogin(context, region, reaToken);
  const { personalId } = callerOf(context);
  const farms = personalId ? findRegisteredFarms(region, personalId) : [];
  if (farms.length === 0) throw notFound('farm under this personal id');
  return farms;
}

const isImported = (store: Store, { reaLocationId, isTaken }: RegisteredFarm) =>
  isTaken || store.search(FARMS, isOneOf('spanishSpec.reaLocationId', [reaLocationId])).length > 0;

/** Takes over what the register holds of a farm's land. No field goes: its jobs and notes are the farm's own. */
function updateFields(store: Store, farmId: string, reaLocationId: string): void {
  const held = new Map(store.find(FIELDS, { farmId }).map((field) => [field.spanishSpec?.reaDgcId, field]));
  for (const registered of readRegisteredFields(reaLocationId)) {
    const field = held.get(registered.spanishSpec!.reaDgcId);
    if (field) renewField(store, field, registered);
    else addField(store, farmId, registered);
  }
}

function registrationOf(context: Context, farmId: string) {
  const { reaLocationId, ...rest } = farmOf(context, farmId).spanishSpec ?? {};
  if (!reaLocationId) throw badInput('This farm is not from the Spanish registry');
  return { reaLocationId, ...rest };
}

function isMember(store: Store, farmId: string, email: string | undefined): boolean {
  const account = email && findAccountByEmail(store, email);
  return Boolean(account && store.first(MEMBERS, { farmId, accountId: account.id }));
}

export const spain: Resolvers = {
  Query: {
    getSiexRegions: () => REGIONS,

    getSiexLocations: (_, { region, reaToken }, context) =>
      registeredFarmsOf(context, region, reaToken).map((farm) => ({
        ...farm,
        isImported: isImported(context.store, farm),
      })),

    getSiexMembers(_, { locationId, filterBy }, { store }) {
      const people = store
        .find(FARM_PEOPLE, { farmId: locationId })
        .map((person) => ({ ...person, isImported: isMember(store, locationId, person.email) }));
      return people.filter((person) => filterBy?.isImported == null || person.isImported === filterBy.isImported);
    },
  },
  Mutation: {
    importSiexLocation(_, { reaLocationId, region, locationName, reaToken }, context) {
      const { store, callerId } = context;
      const registered = registeredFarmsOf(context, region, reaToken).find(
        (one) => one.reaLocationId === reaLocationId,
      );
      if (!registered) throw notFound('registered farm');
      const held = findImported(context, ({ spanishSpec }) => spanishSpec?.reaLocationId === reaLocationId);
      if (held) return held;
      if (isImported(store, registered)) throw badInput('This farm was imported before');
      const { siexLocationId, siexCommunityId } = registered;
      const farm = store.add(FARMS, {
        ...newFarm({ name: locationName, country: 'ES', areaUnit: 'HECTARE', currency: 'EUR' }),
        type: 'SIEX',
        spanishSpec: {
          reaLocationId,
          siexLocationId,
          siexCommunityId,
          siexRegion: region,
          synchronizedAt: toMoment(),
        },
      });
      store.add(MEMBERS, { farmId: farm.id, accountId: callerId, role: 'FARMER' });
      updateFields(store, farm.id, reaLocationId);
      addRegisteredPeople(store, farm.id);
      for (const registrationNumber of getRegisteredMachines(registered))
        store.add(REGISTERED_MACHINES, { farmId: farm.id, registrationNumber });
      return farm;
    },

    reimportSiexLocation(_, { locationId, reaToken }, context) {
      const { store } = context;
      const spanishSpec = registrationOf(context, locationId);
      checkLogin(context, spanishSpec.siexRegion, reaToken);
      updateFields(store, locationId, spanishSpec.reaLocationId);
      return store.change(FARMS, locationId, { spanishSpec: { ...spanishSpec, synchronizedAt: toMoment() } });
    },

    inviteSiexMembers(_, { locationId, inputs }, context) {
      const { store } = context;
      return inputs.map(({ personalId, firstName, lastName, role, fieldCategoryIds }) => {
        const person = store.first(FARM_PEOPLE, { farmId: locationId, personalId });
        if (!person) throw notFound('person in the register');
        if (!person.email) throw badInput('The register knows no address of this person');
        const crops = role === 'ADVISOR' ? (fieldCategoryIds ?? []) : undefined;
        const account = invite(context, locationId, { email: person.email, firstName, lastName }, role, {
          categoryIds: crops,
        });
        const member = store.first(MEMBERS, { farmId: locationId, accountId: account.id, role })!;
        store.change(MEMBERS, member.id, { externalSource: 'REA' });
        return { ...account, isPending: !account.isEmailVerified };
      });
    },
  },
};

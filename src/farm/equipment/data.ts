import type { ApolloCache } from '@apollo/client';
import { useMutation, useQuery } from '@apollo/client/react';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { withRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { readFromList } from '@/core/readNow';
import type { EquipmentTypeEnum } from '@/core/schema/enums';
import {
  CREATE_EQUIPMENT,
  CREATE_SIEX_EQUIPMENT,
  DELETE_EQUIPMENT,
  FETCH_EQUIPMENT,
  GET_SIEX_EQUIPMENTS,
  UPDATE_EQUIPMENT,
} from './documents';
import type { Equipment } from './logic';

/** The farm's machines, for those who manage it: others have none to choose from. */
export function useEquipment() {
  const { isManager } = useUserData();
  return useQuery(FETCH_EQUIPMENT, { variables: { locationId: useLocation()?.id }, skip: !isManager });
}

export const useReadEquipment = readFromList(FETCH_EQUIPMENT, (data) => data.getEquipmentList);

/** Whether the farm has a machine, or one of a certain type. */
export function useIsEquipmentExist({ filterBy }: { filterBy?: { type?: EquipmentTypeEnum } } = {}) {
  const { data, loading } = useEquipment();
  const type = filterBy?.type;
  const isEquipmentExist = Boolean(data?.getEquipmentList.some((machine) => !type || machine.equipmentType === type));
  return { isEquipmentExist, loading };
}

/** The farm's machines in the Spanish register. Other farms are in none. */
export function useSiexEquipments() {
  const { isSIEXLocation } = useUserData();
  return useQuery(GET_SIEX_EQUIPMENTS, { variables: { locationId: useLocation().id }, skip: !isSIEXLocation });
}

/** No list held yet: then the next screen reads it whole. */
const changeList = (cache: ApolloCache, locationId: string, change: (machines: Equipment[]) => Equipment[]) =>
  cache.updateQuery(
    { query: FETCH_EQUIPMENT, variables: { locationId } },
    (held) => held && { getEquipmentList: change(held.getEquipmentList) },
  );

const append = (created: Equipment) => (machines: Equipment[]) => [
  ...machines.filter(({ id }) => id !== created.id),
  created,
];

/** Whether the farm has taken over a machine of the register */
const markImported = (cache: ApolloCache, registrationNumber: string | null, isImported: boolean) =>
  cache.modify({
    id: cache.identify({ __typename: 'SiexEquipment', registrationNumber }),
    fields: { isImported: () => isImported },
  });

export function useCreateEquipment() {
  const locationId = useLocation().id;
  const [create] = useMutation(CREATE_EQUIPMENT, {
    update: (cache, { data }) => void (data && changeList(cache, locationId, append(data.createEquipment))),
  });
  return async (input: Api.EquipmentInput, key: RecordKey): Promise<Equipment> => {
    const { data } = await create({ variables: { locationId, input }, ...withRecordKey(key) });
    return data!.createEquipment;
  };
}

/** Takes a machine over from the Spanish register. */
export function useCreateSiexEquipment() {
  const locationId = useLocation().id;
  const [create] = useMutation(CREATE_SIEX_EQUIPMENT, {
    update(cache, { data }) {
      if (!data) return;
      changeList(cache, locationId, append(data.createSiexEquipment));
      markImported(cache, data.createSiexEquipment.registrationNumber, true);
    },
  });
  return async (input: Api.SiexEquipmentInput, key: RecordKey): Promise<Equipment> => {
    const { data } = await create({ variables: { locationId, input }, ...withRecordKey(key) });
    return data!.createSiexEquipment;
  };
}

export function useUpdateEquipment() {
  const locationId = useLocation().id;
  const [update] = useMutation(UPDATE_EQUIPMENT, {
    update(cache, { data }) {
      // The cache knows a machine by its id and its rate: with another rate it is another entry.
      const changed = data?.updateEquipment;
      if (changed) changeList(cache, locationId, (held) => held.map((old) => (old.id === changed.id ? changed : old)));
    },
  });
  return (id: string, input: Api.EquipmentInput) => update({ variables: { locationId, id, input } });
}

export function useDeleteEquipment() {
  const locationId = useLocation().id;
  const [remove] = useMutation(DELETE_EQUIPMENT, {
    update(cache, { data }) {
      if (!data) return;
      const { id, externalSource, registrationNumber } = data.deleteEquipment;
      changeList(cache, locationId, (held) => held.filter((machine) => machine.id !== id));
      if (externalSource === 'REA') markImported(cache, registrationNumber, false);
      cache.gc();
    },
  });
  const readMachine = useReadEquipment();
  return async (id: string): Promise<void> => {
    try {
      await remove({ variables: { locationId, id } });
    } catch (error) {
      if (await readMachine(id)) throw error; // else somebody else was faster, or an earlier answer was lost
    }
  };
}

import { kind, type Store } from '../../store/store';
import { REGISTERED_PEOPLE, type RegisteredPerson } from './spanishRegister';

/** Whom the register names with a farm. Some of them are members of it by now. */
export const FARM_PEOPLE = kind<RegisteredPerson & { farmId: string }>('registeredPerson');

export function addRegisteredPeople(store: Store, farmId: string): void {
  for (const person of REGISTERED_PEOPLE) store.add(FARM_PEOPLE, { ...person, farmId });
}

import type {
  EnterpriseCompanyRole,
  EnterpriseLocationStatusEnum,
  LocationCompanyAccessInput,
} from '../../schema/types';
import { kind, type Store } from '../../store/store';
import { REGISTERED_PEOPLE, type RegisteredPerson } from './spanishRegister';

/** Whom the register names with a farm. Some of them are members of it by now. */
export const FARM_PEOPLE = kind<RegisteredPerson & { farmId: string }>('registeredPerson');

export function addRegisteredPeople(store: Store, farmId: string): void {
  for (const person of REGISTERED_PEOPLE) store.add(FARM_PEOPLE, { ...person, farmId });
}

/** What a farm lets a company see and do, or is asked to. Each company has one such tie to a farm. */
export interface CompanyAccessRecord extends Omit<LocationCompanyAccessInput, 'categoryIds'> {
  farmId: string;
  companyId: string;
  status: EnterpriseLocationStatusEnum;
  /** Only data about these crops is shared. */
  categoryIds: string[];
}

export const COMPANY_ACCESSES = kind<CompanyAccessRecord>('companyAccess');

/** Somebody who works for a company. He may have an account here, too. */
export interface CompanyUserRecord {
  companyId: string;
  accountId?: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  companyRole: EnterpriseCompanyRole;
}

export const COMPANY_USERS = kind<CompanyUserRecord>('companyUser');

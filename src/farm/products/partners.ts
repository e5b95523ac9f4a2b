import type * as Api from '@/core/graphql/api';

/** A partner of farms, such as a cooperative */
export type Company = Api.EnterpriseCompanyFragment;
export type Library = { id: string; name: string };
export type CompanyWithLibraries = { company: Company; libraries: Library[] };

/** In the order in which the first library of each company comes */
export function groupByCompany(libraries: readonly (Library & { company: Company | null })[]): CompanyWithLibraries[] {
  const groups = new Map<string, CompanyWithLibraries>();
  for (const { id, name, company } of libraries) {
    if (!company) continue;
    const group = groups.get(company.id) ?? { company, libraries: [] };
    groups.set(company.id, group);
    group.libraries.push({ id, name });
  }
  return [...groups.values()];
}

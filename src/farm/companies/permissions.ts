import type * as Api from '@/core/graphql/api';

export type CompanyAccess = Api.EnterpriseCompanyAccessFragment;

/** What a company is to see and do, as a form holds it */
export type Permissions = {
  categoryIds: string[];
  viewFields: boolean;
  viewAllJobLogs: boolean;
  allowJobRecommendations: boolean;
  allowJobExecution: boolean;
  viewHarvestLogs: boolean;
  canSaleToEnterprise: boolean;
  viewHours: boolean;
  viewEmployees: boolean;
};

/** What a new company gets: no connection works without the fields. */
export const defaultFormValues: Permissions = {
  categoryIds: [],
  viewFields: true,
  viewAllJobLogs: false,
  allowJobRecommendations: false,
  allowJobExecution: false,
  viewHarvestLogs: false,
  canSaleToEnterprise: false,
  viewHours: false,
  viewEmployees: false,
};

/** Those that the form has a switch for. The fields are always shared, and nothing asks about the employees. */
export const SWITCHABLE = [
  'viewAllJobLogs',
  'allowJobRecommendations',
  'allowJobExecution',
  'viewHarvestLogs',
  'canSaleToEnterprise',
  'viewHours',
] as const satisfies (keyof Permissions)[];

export const formValuesToEnterpriseCompanyAccessInput = (values: Permissions): Api.LocationCompanyAccessInput => ({
  categoryIds: values.categoryIds,
  fields: values.viewFields,
  jobs: values.viewAllJobLogs,
  harvest: values.viewHarvestLogs,
  sales: values.canSaleToEnterprise,
  hours: values.viewHours,
  employees: values.viewEmployees,
  canCompleteJob: values.allowJobExecution,
  canRecommendJob: values.allowJobRecommendations,
});

export const companyPermissionAccessToFormValues = (access: Omit<CompanyAccess, 'company'>): Permissions => ({
  categoryIds: access.varietyCategories?.map(({ id }) => id) ?? [],
  viewFields: access.fields ?? false,
  viewAllJobLogs: access.jobs ?? false,
  allowJobRecommendations: access.canRecommendJob ?? false,
  allowJobExecution: access.canCompleteJob ?? false,
  viewHarvestLogs: access.harvest ?? false,
  canSaleToEnterprise: access.sales ?? false,
  viewHours: access.hours ?? false,
  viewEmployees: access.employees ?? false,
});

import { gql } from '@apollo/client';
import { VarietyCategoryFragment } from '../fields/fragments';
import { EnterpriseCompanyFragment } from '../products/fragments';

/** What a company may see and do on a farm */
export const EnterpriseCompanyAccessFragment = gql`
  fragment EnterpriseCompanyAccessFragment on EnterpriseCompanyAccess {
    locationId
    fields
    jobs
    harvest
    sales
    hours
    employees
    canCompleteJob
    canRecommendJob
    varietyCategories {
      ...VarietyCategoryFragment
    }
    status
    company {
      ...EnterpriseCompanyFragment
    }
  }
  ${VarietyCategoryFragment}
  ${EnterpriseCompanyFragment}
`;

import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';

export const GET_FIELD_HARVEST_PER_SEASON: TypedDocumentNode<
  Api.GetFieldHarvestPerSeasonQuery,
  Api.GetFieldHarvestPerSeasonQueryVariables
> = gql`
  query getFieldHarvestPerSeason($fieldId: ID!, $locationId: ID!) {
    getFieldHarvestPerSeason(fieldId: $fieldId, locationId: $locationId) {
      totalAmount
      areaSize
      firstHarvestDate
      varieties {
        name
        amount
      }
    }
  }
`;

export const GET_FIELD_WORK_LOG_HOURS_PER_SEASON: TypedDocumentNode<
  Api.GetFieldWorkLogHoursPerSeasonQuery,
  Api.GetFieldWorkLogHoursPerSeasonQueryVariables
> = gql`
  query GetFieldWorkLogHoursPerSeason($locationId: ID!, $fieldId: ID!) {
    getFieldWorkHoursPerSeason(locationId: $locationId, fieldId: $fieldId) {
      totalAmount
      areaSize
      firstWorkLogDate
      hoursPerWorkType {
        workType
        amount
      }
    }
  }
`;

export const GET_AGGREGATED_FIELD_COST: TypedDocumentNode<
  Api.GetAggregatedFieldCostQuery,
  Api.GetAggregatedFieldCostQueryVariables
> = gql`
  query GetAggregatedFieldCost(
    $locationId: ID!
    $currentSeasonHourFilter: AggregatedWorkLogsFilterInput!
    $previousSeasonHourFilter: AggregatedWorkLogsFilterInput!
    $currentSeasonProductsFilter: AggregatedProductsCostFilterInput!
    $previousSeasonProductsFilter: AggregatedProductsCostFilterInput!
  ) {
    currentSeasonHours: getAggregatedWorkingHoursCost(locationId: $locationId, filterBy: $currentSeasonHourFilter) {
      missingPricePerHour
      workLogsCosts {
        totalCost
        areaSize
        currency
        month
      }
    }
    previousSeasonHours: getAggregatedWorkingHoursCost(locationId: $locationId, filterBy: $previousSeasonHourFilter) {
      missingPricePerHour
      workLogsCosts {
        totalCost
        areaSize
        currency
        month
      }
    }
    currentSeasonProducts: getAggregatedProductsCost(locationId: $locationId, filterBy: $currentSeasonProductsFilter) {
      missingProductPrice
      productsCosts {
        totalCost
        areaSize
        currency
        month
      }
    }
    previousSeasonProducts: getAggregatedProductsCost(
      locationId: $locationId
      filterBy: $previousSeasonProductsFilter
    ) {
      missingProductPrice
      productsCosts {
        totalCost
        areaSize
        currency
        month
      }
    }
  }
`;

export const GET_FIELD_PROFITABILITY: TypedDocumentNode<
  Api.GetFieldProfitabilityQuery,
  Api.GetFieldProfitabilityQueryVariables
> = gql`
  query GetFieldProfitability(
    $locationId: ID!
    $aggregatedWorkLogsFilter: AggregatedWorkLogsFilterInput!
    $aggregatedProductsCostFilter: AggregatedProductsCostFilterInput!
    $aggregatedSalesFilterInput: AggregatedSalesFilterInput!
  ) {
    workLogs: getAggregatedWorkingHoursCost(locationId: $locationId, filterBy: $aggregatedWorkLogsFilter) {
      missingPricePerHour
      workLogsCosts {
        totalCost
        currency
        month
      }
    }
    products: getAggregatedProductsCost(locationId: $locationId, filterBy: $aggregatedProductsCostFilter) {
      missingProductPrice
      productsCosts {
        totalCost
        currency
        month
      }
    }
    sales: getAggregatedSales(
      locationId: $locationId
      query: { filterBy: $aggregatedSalesFilterInput, groupBy: MONTH }
    ) {
      totalRevenue
      currency
      month
    }
  }
`;

export const GET_FIELD_COMPLIANCE: TypedDocumentNode<
  Api.GetFieldComplianceQuery,
  Api.GetFieldComplianceQueryVariables
> = gql`
  query GetFieldCompliance($locationId: ID!, $input: FieldComplianceInput!) {
    getFieldCompliance(locationId: $locationId, input: $input) {
      fertilizerIngredients {
        ingredientName
        unit
        usedAmount
      }
      sprayIngredients {
        ingredientName
        unit
        usedAmount
      }
      productCompliance {
        productId
        productName
        appliedTreatmentsCount
        appliedVolume
        maxAllowedVolume
        maxAllowedTreatments
        volumeUnit
        hasViolation
      }
    }
  }
`;

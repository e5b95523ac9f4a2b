import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import {
  ActiveSowPlantJobFragment,
  JobConsumptionFragment,
  JobFragment,
  JobIrrigationZonesFragment,
  JobListFragment,
} from './fragments';

export const GET_JOBS_PAGINATED: TypedDocumentNode<Api.GetJobsPaginatedQuery, Api.GetJobsPaginatedQueryVariables> = gql`
  query GetJobsPaginated($locationId: ID!, $pageInput: PageInput!, $filterBy: JobFilterInput, $locale: String) {
    getJobs(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
      content {
        ...JobListFragment
      }
      totalElements
    }
  }
  ${JobListFragment}
`;

export const GET_JOBS_TAB_DATA: TypedDocumentNode<Api.GetJobsTabDataQuery, Api.GetJobsTabDataQueryVariables> = gql`
  query GetJobsTabData($locationId: ID!, $filterBy: JobFilterInput, $pageInput: PageInput!, $locale: String) {
    jobList: getJobs(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
      content {
        ...JobListFragment
      }
      totalElements
    }
  }
  ${JobListFragment}
`;

export const GET_ONE_JOB: TypedDocumentNode<Api.GetOneJobQuery, Api.GetOneJobQueryVariables> = gql`
  query GetOneJob($locationId: ID!, $filterBy: JobFilterInput) {
    getJobs(locationId: $locationId, filterBy: $filterBy, pageInput: { limit: 1 }) {
      content {
        id
      }
    }
  }
`;

export const GET_ACTIVE_SOW_PLANT_JOBS: TypedDocumentNode<
  Api.GetActiveSowPlantJobsQuery,
  Api.GetActiveSowPlantJobsQueryVariables
> = gql`
  query GetActiveSowPlantJobs($locationId: ID!, $pageInput: PageInput!, $filterBy: JobFilterInput) {
    getJobs(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
      content {
        ...ActiveSowPlantJobFragment
      }
    }
  }
  ${ActiveSowPlantJobFragment}
`;

export const GET_JOB: TypedDocumentNode<Api.GetJobQuery, Api.GetJobQueryVariables> = gql`
  query GetJob($locationId: ID!, $jobId: ID!, $locale: String) {
    job(locationId: $locationId, id: $jobId) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const GET_IRRIGATION_JOB: TypedDocumentNode<Api.GetIrrigationJobQuery, Api.GetIrrigationJobQueryVariables> = gql`
  query GetIrrigationJob($locationId: ID!, $jobId: ID!, $locale: String) {
    job(locationId: $locationId, id: $jobId) {
      ...JobFragment
      ...JobIrrigationZonesFragment
    }
  }
  ${JobFragment}
  ${JobIrrigationZonesFragment}
`;

export const GET_ADVISOR_JOB: TypedDocumentNode<Api.GetAdvisorJobQuery, Api.GetAdvisorJobQueryVariables> = gql`
  query GetAdvisorJob($locationId: ID!, $jobId: ID!, $locale: String) {
    job: getJobByUsersFieldCategories(locationId: $locationId, id: $jobId) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const GET_ADVISOR_IRRIGATION_JOB: TypedDocumentNode<
  Api.GetAdvisorIrrigationJobQuery,
  Api.GetAdvisorIrrigationJobQueryVariables
> = gql`
  query GetAdvisorIrrigationJob($locationId: ID!, $jobId: ID!, $locale: String) {
    job: getJobByUsersFieldCategories(locationId: $locationId, id: $jobId) {
      ...JobFragment
      ...JobIrrigationZonesFragment
    }
  }
  ${JobFragment}
  ${JobIrrigationZonesFragment}
`;

export const GET_JOB_TRACKS: TypedDocumentNode<Api.GetTracksQuery, Api.GetTracksQueryVariables> = gql`
  query GetTracks($locationId: ID!, $jobId: ID!) {
    job(locationId: $locationId, id: $jobId) {
      trackRaw {
        point {
          x
          y
        }
        logDate
      }
      runStatusHistory {
        runId
        timestamp
        status
      }
    }
  }
`;

export const GET_CURRENT_JOB_RUN: TypedDocumentNode<Api.GetCurrentJobRunQuery, Api.GetCurrentJobRunQueryVariables> =
  gql`
    query GetCurrentJobRun($jobId: ID!, $locationId: ID!) {
      runIncompleteForDriver(jobId: $jobId, locationId: $locationId) {
        id
        status
        startDate
        startKey
      }
    }
  `;

export const GET_JOB_STATS: TypedDocumentNode<Api.GetJobStatsQuery, Api.GetJobStatsQueryVariables> = gql`
  query GetJobStats($locationId: ID!) {
    getJobStats(locationId: $locationId) {
      name
      type
      stats {
        period
        value
      }
    }
  }
`;

export const GET_JUSTIFICATIONS: TypedDocumentNode<Api.GetJustificationsQuery, Api.GetJustificationsQueryVariables> =
  gql`
    query GetJustifications {
      getJustifications {
        id
        siexCode
        name
        description
      }
    }
  `;

export const GET_BBCH_STAGES: TypedDocumentNode<Api.GetBbchStagesQuery, Api.GetBbchStagesQueryVariables> = gql`
  query GetBbchStages($categoryId: ID!, $locale: String) {
    bbchStages(categoryId: $categoryId) {
      id
      bbchCode
      groupCode
      name(locale: $locale)
    }
  }
`;

export const COMPUTE_JOB_CONSUMPTION: TypedDocumentNode<
  Api.ComputeJobConsumptionQuery,
  Api.ComputeJobConsumptionQueryVariables
> = gql`
  query ComputeJobConsumption($locationId: ID!, $jobInput: JobInput!) {
    computeJobConsumption(locationId: $locationId, input: $jobInput) {
      ...JobConsumptionFragment
    }
  }
  ${JobConsumptionFragment}
`;

export const GET_PRODUCT_FIELD_ALERTS: TypedDocumentNode<
  Api.GetProductFieldAlertsQuery,
  Api.GetProductFieldAlertsQueryVariables
> = gql`
  query GetProductFieldAlerts($locationId: ID!, $treatmentId: ID!, $fieldIds: [ID!]!) {
    getProductFieldAlerts(locationId: $locationId, treatmentId: $treatmentId, fieldIds: $fieldIds) {
      maxApplicationsAlerts {
        fieldId
        fieldName
        allowedMaxApplications
        actualApplications
      }
      applicationIntervalAlerts {
        fieldId
        fieldName
        allowedApplicationDate
      }
    }
  }
`;

export const GET_MAX_VOLUME_PER_APPLICATION_ALERT: TypedDocumentNode<
  Api.GetMaxVolumePerApplicationAlertQuery,
  Api.GetMaxVolumePerApplicationAlertQueryVariables
> = gql`
  query GetMaxVolumePerApplicationAlert($locationId: ID!, $input: MaxVolumeAlertInput!) {
    getMaxVolumePerApplicationAlert(locationId: $locationId, input: $input) {
      allowedMaxVolume
      allowedMaxVolumeUnit
      applicationRate
      applicationRateUnit
    }
  }
`;

export const GET_MAX_VOLUME_PER_SEASON_ALERT: TypedDocumentNode<
  Api.GetMaxVolumePerSeasonAlertQuery,
  Api.GetMaxVolumePerSeasonAlertQueryVariables
> = gql`
  query GetMaxVolumePerSeasonAlert($locationId: ID!, $fieldIds: [ID!]!, $input: MaxVolumeAlertInput!) {
    getMaxVolumePerSeasonAlert(locationId: $locationId, fieldIds: $fieldIds, input: $input) {
      fieldId
      fieldName
      allowedMaxVolume
      allowedMaxVolumeUnit
      accumulatedVolume
      accumulatedVolumeUnit
    }
  }
`;

export const GET_ACTIVE_FIELD_JOBS: TypedDocumentNode<Api.ActiveFieldJobsQuery, Api.ActiveFieldJobsQueryVariables> =
  gql`
    query ActiveFieldJobs($fieldId: ID!, $locationId: ID!) {
      activeFieldJobs(fieldId: $fieldId, locationId: $locationId) {
        id
        jobType
        jobStatus
      }
    }
  `;

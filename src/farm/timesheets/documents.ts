import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { ClockInFragment, TimesheetFragment, TimesheetSettingsFragment } from './fragments';

export const GET_TIMESHEETS: TypedDocumentNode<Api.GetTimesheetsQuery, Api.GetTimesheetsQueryVariables> = gql`
  query GetTimesheets($locationId: ID!, $pageInput: PageInput!, $filterBy: TimesheetsFilterInput) {
    getTimesheets(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
      timesheets {
        ...TimesheetFragment
      }
      totalElements
    }
  }
  ${TimesheetFragment}
`;

/** For the marks of a calendar */
export const GET_WORKED_DAYS: TypedDocumentNode<Api.GetWorkedDaysQuery, Api.GetWorkedDaysQueryVariables> = gql`
  query GetWorkedDays($locationId: ID!, $pageInput: PageInput!, $filterBy: TimesheetsFilterInput) {
    getTimesheets(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
      timesheets {
        id
        startTime
      }
    }
  }
`;

export const GET_TIMESHEET: TypedDocumentNode<Api.GetTimesheetQuery, Api.GetTimesheetQueryVariables> = gql`
  query GetTimesheet($locationId: ID!, $id: ID!) {
    getTimesheet(locationId: $locationId, timesheetId: $id) {
      ...TimesheetFragment
    }
  }
  ${TimesheetFragment}
`;

export const GET_TIMESHEET_STATS: TypedDocumentNode<Api.GetTimesheetStatsQuery, Api.GetTimesheetStatsQueryVariables> =
  gql`
    query GetTimesheetStats($locationId: ID!, $filterBy: TimesheetStatsFilterInput) {
      getTimesheetStats(locationId: $locationId, filterBy: $filterBy) {
        name
        type
        stats {
          period
          value
        }
      }
    }
  `;

export const CLOCK_IN_TIMESHEETS: TypedDocumentNode<
  Api.ClockInTimesheetsMutation,
  Api.ClockInTimesheetsMutationVariables
> = gql`
  mutation ClockInTimesheets($locationId: ID!, $input: [TimesheetInput!]!) {
    clockInTimesheets(locationId: $locationId, input: $input) {
      ...ClockInFragment
    }
  }
  ${ClockInFragment}
`;

export const CLOCK_OUT_TIMESHEETS: TypedDocumentNode<
  Api.ClockOutTimesheetsMutation,
  Api.ClockOutTimesheetsMutationVariables
> = gql`
  mutation ClockOutTimesheets($locationId: ID!, $input: [TimesheetInput!]!) {
    clockOutTimesheets(locationId: $locationId, input: $input) {
      ...TimesheetFragment
      closedById
    }
  }
  ${TimesheetFragment}
`;

export const SUBMIT_TIMESHEETS: TypedDocumentNode<Api.SubmitTimesheetsMutation, Api.SubmitTimesheetsMutationVariables> =
  gql`
    mutation submitTimesheets($locationId: ID!, $input: [TimesheetInput!]!) {
      submitTimesheets(locationId: $locationId, input: $input) {
        ...TimesheetFragment
      }
    }
    ${TimesheetFragment}
  `;

export const EDIT_SUBMITTED_TIMESHEETS: TypedDocumentNode<
  Api.EditSubmittedTimesheetsMutation,
  Api.EditSubmittedTimesheetsMutationVariables
> = gql`
  mutation editSubmittedTimesheets($locationId: ID!, $input: [TimesheetInput!]!) {
    editSubmittedTimesheets(locationId: $locationId, input: $input) {
      ...TimesheetFragment
    }
  }
  ${TimesheetFragment}
`;

export const DELETE_TIMESHEET: TypedDocumentNode<Api.DeleteTimesheetMutation, Api.DeleteTimesheetMutationVariables> =
  gql`
    mutation DeleteTimesheet($locationId: ID!, $timesheetId: ID!) {
      deleteTimesheet(locationId: $locationId, timesheetId: $timesheetId) {
        id
      }
    }
  `;

/** What somebody has finished in these days */
export const GET_WORK_LOG_JOBS: TypedDocumentNode<Api.GetWorkLogJobsQuery, Api.GetWorkLogJobsQueryVariables> = gql`
  query GetWorkLogJobs(
    $locationId: ID!
    $completedDateFrom: DateTime
    $completedDateTo: DateTime
    $assignedAccountIds: [ID!]
  ) {
    getJobs(
      locationId: $locationId
      pageInput: { offset: 0, limit: 100, sortBy: [{ field: "completedDate", direction: ASC }] }
      filterBy: {
        jobStatuses: [COMPLETED]
        completedDateFrom: $completedDateFrom
        completedDateTo: $completedDateTo
        assignedAccountIds: $assignedAccountIds
      }
    ) {
      content {
        id
        jobType
        completedDate
        customDuration
        customJobType {
          id
          name
        }
        runStatusHistory {
          runId
          status
          timestamp
        }
        assignedAccount {
          assignedAccountId
        }
        fields {
          id
        }
      }
    }
  }
`;

export const GET_TIMESHEET_SETTINGS: TypedDocumentNode<
  Api.GetTimesheetSettingsQuery,
  Api.GetTimesheetSettingsQueryVariables
> = gql`
  query GetTimesheetSettings($locationId: ID!) {
    getTimesheetSettings(locationId: $locationId) {
      ...TimesheetSettingsFragment
    }
  }
  ${TimesheetSettingsFragment}
`;

export const CREATE_TIMESHEET_SETTINGS: TypedDocumentNode<
  Api.CreateTimesheetSettingsMutation,
  Api.CreateTimesheetSettingsMutationVariables
> = gql`
  mutation CreateTimesheetSettings($locationId: ID!, $input: TimesheetSettingsInput!) {
    createTimesheetSettings(locationId: $locationId, input: $input) {
      ...TimesheetSettingsFragment
    }
  }
  ${TimesheetSettingsFragment}
`;

export const EDIT_TIMESHEET_SETTINGS: TypedDocumentNode<
  Api.EditTimesheetSettingsMutation,
  Api.EditTimesheetSettingsMutationVariables
> = gql`
  mutation EditTimesheetSettings($locationId: ID!, $input: TimesheetSettingsInput!) {
    editTimesheetSettings(locationId: $locationId, input: $input) {
      ...TimesheetSettingsFragment
    }
  }
  ${TimesheetSettingsFragment}
`;

import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { ClockInFragment } from './fragments';

export const GET_CLOCK_INS: TypedDocumentNode<Api.GetClockInsQuery, Api.GetClockInsQueryVariables> = gql`
  query GetClockIns($locationId: ID!, $pageInput: PageInput!, $filterBy: TimesheetsFilterInput) {
    getTimesheets(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
      timesheets {
        ...ClockInFragment
      }
    }
  }
  ${ClockInFragment}
`;

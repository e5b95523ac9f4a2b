import { gql } from '@apollo/client';
import { NamedFieldFragment } from '../fields/fragments';

/** Whose work it is, and from when: enough while it is still running */
export const ClockInFragment = gql`
  fragment ClockInFragment on Timesheet {
    id
    startTime
    endTime
    team {
      id
      name
    }
    teamLead {
      id
      email
      firstName
      lastName
      profileImage {
        path
      }
    }
    teamMember {
      id
      customId
      fullName
    }
    comment
  }
`;

/** Notifications ask for the fields under another name: jobs have some, too. */
export const TimesheetDetailsFragment = gql`
  fragment TimesheetDetailsFragment on Timesheet {
    ...ClockInFragment
    workLogs {
      id
      workType
      duration
      jobId
    }
  }
  ${ClockInFragment}
`;

export const TimesheetFragment = gql`
  fragment TimesheetFragment on Timesheet {
    ...TimesheetDetailsFragment
    fields {
      ...NamedFieldFragment
    }
  }
  ${TimesheetDetailsFragment}
  ${NamedFieldFragment}
`;

export const TimesheetSettingsFragment = gql`
  fragment TimesheetSettingsFragment on TimesheetSettings {
    id
    subtractLunchTime
    minDurationForSubtractingLunch
    lunchTimeDuration
    pricePerHour
    currency
  }
`;

import { gql } from '@apollo/client';

/** A timesheet that is still running */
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
    }
    teamMember {
      id
    }
    comment
  }
`;

export const TimesheetFragment = gql`
  fragment TimesheetFragment on Timesheet {
    id
    startTime
    endTime
    fields {
      id
    }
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
    workLogs {
      id
      workType
      duration
      jobId
    }
    comment
  }
`;

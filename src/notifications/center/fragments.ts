import { gql } from '@apollo/client';
import { NamedFieldFragment } from '@/farm/fields/fragments';
import { HarvestFieldFragment, HarvestListDetailsFragment } from '@/farm/harvests/fragments';
import { JobListDetailsFragment } from '@/farm/jobs/graphql/fragments';
import { FieldNoteDetailsFragment } from '@/farm/notes/fragments';
import { TimesheetDetailsFragment } from '@/farm/timesheets/fragments';

// One list holds records of all these types. What two of them call the same and mean differently gets a name of its own.

export const FieldNoteNotificationFragment = gql`
  fragment FieldNoteNotificationFragment on FieldNote {
    ...FieldNoteDetailsFragment
    fieldNoteCategory: category
  }
  ${FieldNoteDetailsFragment}
`;

export const JobNotificationFragment = gql`
  fragment JobNotificationFragment on Job {
    ...JobListDetailsFragment
    jobAuthor: author {
      id
      firstName
      lastName
      email
    }
  }
  ${JobListDetailsFragment}
`;

export const HarvestNotificationFragment = gql`
  fragment HarvestNotificationFragment on Harvest {
    ...HarvestListDetailsFragment
    harvestFields: fields {
      ...HarvestFieldFragment
    }
    harvestAuthor: author {
      id
      firstName
      lastName
      email
      profileImage {
        path
      }
    }
  }
  ${HarvestListDetailsFragment}
  ${HarvestFieldFragment}
`;

export const TimesheetNotificationFragment = gql`
  fragment TimesheetNotificationFragment on Timesheet {
    ...TimesheetDetailsFragment
    timesheetFields: fields {
      ...NamedFieldFragment
    }
  }
  ${TimesheetDetailsFragment}
  ${NamedFieldFragment}
`;

import { gql } from '@apollo/client';
import { UserFragment } from '@/core/profile/fragments';

const TeamMemberFragment = gql`
  fragment TeamMemberFragment on TeamMember {
    __typename
    id
    customId
    fullName
    position
    hasUnclosedTimesheets
    locationId
  }
`;

export const TeamFragment = gql`
  fragment TeamFragment on Team {
    id
    name
    teamLead {
      __typename
      ...UserFragment
    }
    teamMembers {
      ...TeamMemberFragment
    }
    hasTeamLeadUnclosedTimesheets
  }
  ${UserFragment}
  ${TeamMemberFragment}
`;

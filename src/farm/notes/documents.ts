import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { FieldNoteFragment } from './fragments';

export const GET_FIELD_NOTES_PAGINATED: TypedDocumentNode<
  Api.FieldNotesPaginatedQuery,
  Api.FieldNotesPaginatedQueryVariables
> = gql`
  query FieldNotesPaginated($locationId: ID!, $page: PageInput!, $filterBy: FieldNoteFilterInput) {
    fieldNotes(locationId: $locationId, page: $page, filterBy: $filterBy) {
      content {
        ...FieldNoteFragment
      }
      totalElements
    }
  }
  ${FieldNoteFragment}
`;

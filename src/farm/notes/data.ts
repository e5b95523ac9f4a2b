import { useQuery } from '@apollo/client/react';
import type * as Api from '@/core/graphql/api';
import { GET_FIELD_NOTES_PAGINATED } from './documents';

export const useFieldNotesPaginatedQuery = (
  options: useQuery.Options<Api.FieldNotesPaginatedQuery, Api.FieldNotesPaginatedQueryVariables>,
) => useQuery(GET_FIELD_NOTES_PAGINATED, options);

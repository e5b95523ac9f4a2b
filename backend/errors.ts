import { GraphQLError } from 'graphql';

/** The refusals that the app has an answer for. */
type RefusalStatus =
  | 'RECORD_HAS_CHANGED'
  | 'ROLE_DOES_NOT_ALLOW_THIS'
  | 'NO_MEMBER_OF_FARM'
  | 'JOB_IS_COMPLETED'
  | 'JOB_IS_LONG_COMPLETED'
  | 'JOB_IS_CANCELED'
  | 'JOB_IS_OF_OTHER'
  | 'FIELD_HAS_ACTIVE_JOBS'
  | 'EQUIPMENT_USED_IN_ACTIVE_JOB'
  | 'INVALID_FIELDS_PASSED_TO_JOB'
  | 'EQUIPMENT_CONFIGURATION_NOT_FOUND'
  | 'EQUIPMENT_CONFIGURATION_WAS_DELETED'
  | 'USER_CANNOT_BE_CLOCKED_IN_TWICE'
  | 'INVALID_SALE_VOLUME_PASSED'
  | 'HARVEST_COULD_NOT_BE_UPDATED'
  | 'HARVEST_COULD_NOT_BE_DELETED'
  | 'INVALID_MILESTONE_ACTUAL_DATE';

/** `details` are what the app tells of it, such as who is meant. */
export const refusal = (status: RefusalStatus, message: string, details?: object) =>
  new GraphQLError(message, { extensions: { ...details, status } });

export const forbidden = (message: string, status?: RefusalStatus) =>
  new GraphQLError(message, { extensions: { code: 'FORBIDDEN', ...(status && { status }) } });

export const notFound = (what: string) =>
  new GraphQLError(`There is no such ${what}`, { extensions: { code: 'NOT_FOUND' } });

export const badInput = (message: string) => new GraphQLError(message, { extensions: { code: 'BAD_USER_INPUT' } });

/** Nothing is wrong with the change itself: the app keeps what nobody can enter again, and sends it later. */
export const unavailable = () =>
  new GraphQLError('Nothing can be written at the moment', { extensions: { code: 'UNAVAILABLE' } });

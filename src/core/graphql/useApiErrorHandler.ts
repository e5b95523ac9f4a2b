import { CombinedGraphQLErrors, LinkError } from '@apollo/client/errors';
import { useIntl, type TextKey } from '@/i18n';
import { showAlert } from '@/platform/alert';

/** Refusals that have a text of their own, by the server's `extensions.status`. */
const KNOWN_REFUSALS: Record<string, TextKey> = {
  FIELD_HAS_ACTIVE_JOBS: 'apiErrors.fieldHasActiveJobs',
  EQUIPMENT_USED_IN_ACTIVE_JOB: 'apiErrors.equipmentUsedInActiveJobs',
  INVALID_FIELDS_PASSED_TO_JOB: 'apiErrors.invalidFieldsPassedToJob',
  EQUIPMENT_CONFIGURATION_NOT_FOUND: 'apiErrors.equipmentConfigurationNotFound',
  EQUIPMENT_CONFIGURATION_WAS_DELETED: 'apiErrors.equipmentConfigurationNotFound',
  USER_CANNOT_BE_CLOCKED_IN_TWICE: 'apiErrors.clockInTimeOverlap',
  INVALID_SALE_VOLUME_PASSED: 'apiErrors.invalidSaleVolume',
  HARVEST_COULD_NOT_BE_UPDATED: 'apiErrors.harvestPartiallySold',
  HARVEST_COULD_NOT_BE_DELETED: 'apiErrors.harvestPartiallySold',
  INVALID_MILESTONE_ACTUAL_DATE: 'apiErrors.invalidPlantMilestoneDate',
  ROLE_DOES_NOT_ALLOW_THIS: 'errors.roleDoesNotAllowThis.message',
  RECORD_HAS_CHANGED: 'errors.recordHasChanged.message',
  JOB_IS_COMPLETED: 'errors.jobIsCompleted.message',
  JOB_IS_LONG_COMPLETED: 'errors.jobIsLongCompleted.message',
  JOB_IS_CANCELED: 'errors.jobIsCanceled.message',
  JOB_IS_OF_OTHER: 'errors.jobIsOfOther.message',
};

/** Why the server has refused, where the app has an answer to it */
export const getRefusal = (error: unknown): string | undefined =>
  CombinedGraphQLErrors.is(error) ? (error.errors[0]?.extensions?.status as string | undefined) : undefined;

/** Somebody has deleted the record that was to be changed, or one that it refers to. */
export const isNotFound = (error: unknown): boolean =>
  CombinedGraphQLErrors.is(error) && error.errors[0]?.extensions?.code === 'NOT_FOUND';

/** The server can write nothing now, whatever it is sent. */
export const isUnavailable = (error: unknown): boolean =>
  CombinedGraphQLErrors.is(error) && error.errors[0]?.extensions?.code === 'UNAVAILABLE';

/** Somebody else was faster: the user is told what has happened. */
export class OvertakenError extends Error {
  constructor(readonly messageKey: TextKey = 'errors.recordHasChanged.message') {
    super(messageKey);
  }
}

/** A failure to which its screen has an answer of its own, in place of the usual alert */
export class AnsweredError extends Error {
  constructor(readonly tell: () => void) {
    super();
  }
}

/**
 * What to tell the user: the title, and the reason where it has a text, else the caller's message. A form may hold what
 * somebody has deleted since: saved again as it is, it would fail for ever.
 */
export function extractErrorTranslation(error: unknown, messageKey: TextKey): { title: TextKey; message: TextKey } {
  if (error instanceof OvertakenError) return { title: 'labels.error', message: error.messageKey };
  if (isNotFound(error)) return { title: 'labels.error', message: 'errors.choiceIsGone.message' };
  if (CombinedGraphQLErrors.is(error))
    return { title: 'errors.api.title', message: KNOWN_REFUSALS[getRefusal(error) ?? ''] ?? messageKey };
  const isNetworkError = typeof error === 'object' && error !== null && LinkError.is(error);
  return { title: isNetworkError ? 'errors.network.title' : 'errors.api.title', message: messageKey };
}

/** Gives the one way to tell the user that a query or mutation failed: an alert, with the operation's message. */
export function useApiErrorHandler() {
  const { t } = useIntl();
  return (error: unknown, messageKey: TextKey): void => {
    // The screen that asked was left before the answer came: nobody waits for it.
    if ((error as { name?: unknown } | null | undefined)?.name === 'AbortError') return;
    if (error instanceof AnsweredError) return error.tell();
    const { title, message } = extractErrorTranslation(error, messageKey);
    showAlert(error ? t(title) : '', t(message));
  };
}

import type * as Api from '@/core/graphql/api';

export type CustomJobTypeDraft = { name: string; description: string; isTrackingEnabled: boolean };

export const NEW_CUSTOM_JOB_TYPE: CustomJobTypeDraft = { name: '', description: '', isTrackingEnabled: true };

/** What will be sent */
export const makeCustomJobTypeInput = (draft: CustomJobTypeDraft): Api.CustomJobTypeInput => ({
  name: draft.name.trim(),
  description: draft.description.trim(),
  enableTracking: draft.isTrackingEnabled,
});

import type * as Api from '@/core/graphql/api';

export type CustomJobTypeDraft = { name: string; description: string; isTrackingEnabled: boolean };

export const NEW_CUSTOM_JOB_TYPE: CustomJobTypeDraft = { name: '', description: '', isTrackingEnabled: true };

/** What will be sent; null as long as the type has no name. */
export function makeCustomJobTypeInput(draft: CustomJobTypeDraft): Api.CustomJobTypeInput | null {
  const name = draft.name.trim();
  return name ? { name, description: draft.description.trim(), enableTracking: draft.isTrackingEnabled } : null;
}

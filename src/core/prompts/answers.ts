import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { plainRecord } from '@/platform/storage';
import { atSignOut } from '../auth/atSignOut';

export const PrePromptStatuses = { Accepted: 'accepted', Declined: 'declined', Undetermined: 'undetermined' } as const;
export type PrePromptStatus = (typeof PrePromptStatuses)[keyof typeof PrePromptStatuses];

const PRE_PROMPT_STORAGE_KEY = '@prePrompt/statuses_v2';

export type PrePromptAnswers = Record<'pushNotifications' | 'location' | 'locationBackground', PrePromptStatus>;

const undetermined: PrePromptAnswers = {
  pushNotifications: PrePromptStatuses.Undetermined,
  location: PrePromptStatuses.Undetermined,
  locationBackground: PrePromptStatuses.Undetermined,
};

/** What the user answered when the app explained why it needs a permission. Empty until the device has been read. */
export const usePrePromptAnswers = create<Partial<PrePromptAnswers>>()(
  persist(() => ({}), {
    name: PRE_PROMPT_STORAGE_KEY,
    storage: plainRecord<Partial<PrePromptAnswers>>(),
    merge: (stored) => ({ ...undetermined, ...(stored as object) }),
  }),
);

atSignOut(() => {
  usePrePromptAnswers.setState(undetermined);
  return usePrePromptAnswers.persist.clearStorage();
});

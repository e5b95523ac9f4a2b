import { createContext, use } from 'react';
import { noop } from '@/lib/values';

/**
 * Screens call these when they are shown, and again whenever one of them is renewed: a prompt that could not be shown
 * yet then appears.
 */
export type PrePromptControls = {
  /** Whether a map may show where the user is. */
  canUseLocation: boolean;
  showPrePromptWhenFarmerOpensNotificationCenter: () => void;
  showPrePromptWhenFarmerInvitesMember: () => void;
  showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails: () => void;
  showPrePromptWhenAdvisorOpensJobsOrFieldDetails: () => void;
  showPrePromptWhenLocationIsNeeded: (force?: boolean) => void;
  /** False when the user has just been sent to the system's permission: the caller stops its attempt. */
  showPrePromptWhenBackgroundLocationIsNeeded: () => Promise<boolean>;
};

export const PrePromptContext = createContext<PrePromptControls>({
  canUseLocation: false,
  showPrePromptWhenFarmerOpensNotificationCenter: noop,
  showPrePromptWhenFarmerInvitesMember: noop,
  showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails: noop,
  showPrePromptWhenAdvisorOpensJobsOrFieldDetails: noop,
  showPrePromptWhenLocationIsNeeded: noop,
  showPrePromptWhenBackgroundLocationIsNeeded: () => Promise.resolve(true),
});

export const usePrePromptControls = () => use(PrePromptContext);

// The onboarding's next step, floating over the tabs, is not built yet.
export const GuideButton = () => null;

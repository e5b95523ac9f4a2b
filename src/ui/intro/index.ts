export { OnboardingComponent } from './OnboardingComponent';
export { getDefaultCircleScheme, type OnboardingComponentSchema, type OnboardingSchemaElement } from './schema';
export { ScreenIntro } from './ScreenIntro';

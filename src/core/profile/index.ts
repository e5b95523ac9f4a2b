export * from './data';
export { useDeviceTokenSync } from './deviceToken';
export { ProfileProvider, useProfile, type Profile } from './ProfileProvider';
export { useTranslations } from './translations';

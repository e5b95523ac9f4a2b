export type { NotificationControls } from './controls';
export * from './NotificationProvider';
export type { UnseenItems } from './unseen';

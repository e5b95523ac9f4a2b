export type AlertButton = { text: string; style?: 'default' | 'cancel' | 'destructive'; onPress?: () => void };
/** Without buttons the platform's own one closes the alert. */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;
export { showAlert } from './showAlert';

type AlertButton = { text: string; style?: 'default' | 'cancel' | 'destructive'; onPress?: () => void };
/** Without buttons the platform's own one closes the alert. With `onDismiss` it can also be closed without an answer. */
export type ShowAlert = (title: string, message?: string, buttons?: AlertButton[], onDismiss?: () => void) => void;
export { showAlert } from './showAlert';

import { Alert } from 'react-native';
import type { ShowAlert } from '.';

export const showAlert: ShowAlert = (title, message, buttons, onDismiss) =>
  Alert.alert(title, message, buttons, onDismiss && { cancelable: true, onDismiss });

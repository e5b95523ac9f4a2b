import { Alert } from 'react-native';
import { openLayer } from '@/lib/openLayers';
import type { ShowAlert } from '.';

export const showAlert: ShowAlert = (title, message, buttons, onDismiss) => {
  openLayer(undefined)(); // a second press that comes before it is seen asks nothing anew; its end needs no upkeep
  Alert.alert(title, message, buttons, onDismiss && { cancelable: true, onDismiss });
};

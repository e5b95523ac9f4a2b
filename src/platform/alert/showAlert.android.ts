import { Alert } from 'react-native';
import { openLayer } from '@/lib/openLayers';
import { onAppStateChange } from '../appState';
import type { ShowAlert } from '.';

/** Those without an answer, the uppermost last. */
const open: (() => void)[] = [];
/** Of the alert that Android shows, as far as one can know. */
let shown: object | undefined;

const showUppermost = () => open.at(-1)?.();

/**
 * Android has one alert: the next one closes it, and what comes while the app lies behind is never shown. Whoever waited for
 * its answer would wait for ever. Here they lie over one another, as elsewhere, and wait for whoever comes back.
 */
export const showAlert: ShowAlert = (title, message, buttons = [{ text: 'OK' }], onDismiss) => {
  const show = () => {
    const own = (shown = {});
    const end = (answer?: () => void) => {
      const place = open.indexOf(show);
      if (place >= 0) {
        open.splice(place, 1);
        answer?.();
      }
      if (shown === own) showUppermost(); // unless the answer has led to another one
    };
    Alert.alert(
      title,
      message,
      buttons.map((button) => ({ ...button, onPress: () => end(button.onPress) })),
      // Also called when the next one has closed it
      onDismiss && { cancelable: true, onDismiss: () => shown === own && end(onDismiss) },
    );
  };
  openLayer(undefined)(); // a second press that comes before it is seen asks nothing anew; its end needs no upkeep
  open.push(show);
  show();
};

onAppStateChange((state) => state === 'active' && showUppermost());

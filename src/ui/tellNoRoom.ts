import { t } from '@/i18n';
import { showAlert } from '@/platform/alert';

/** For what waits for a signal, and would be lost with the app */
export const tellNoRoom = (): void => showAlert(t('errors.noRoom.title'), t('errors.noRoom.message'));

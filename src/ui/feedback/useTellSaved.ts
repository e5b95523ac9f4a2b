import { useIntl } from '@/i18n';
import { showToast } from './ToastLayer';

/** Says in passing that a form was saved, after it has gone, where the next screen doesn't show it: "Saved · Compost" */
export function useTellSaved() {
  const { t } = useIntl();
  return (name?: string | null) => showToast([t('labels.saved'), name].filter(Boolean).join(' · '));
}

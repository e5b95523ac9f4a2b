import { useIntl } from '@/i18n';
import { useHasLasted } from '@/lib/useHasLasted';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { useAuth } from './useAuth';

/** To draw a spinner for a moment would only keep the first screen back. */
const PATIENCE_MS = 300;

type StartLoaderProps = { title?: string; error?: unknown; onRetry?: () => Promise<unknown> };

/** Stands in for the whole app while it starts. Who waits long, or in vain, can sign out. */
export function StartLoader({ title, error, onRetry }: StartLoaderProps) {
  const { t } = useIntl();
  const { onSignOut, processing } = useAuth();
  const isLate = useHasLasted(PATIENCE_MS);
  if (!isLate && !error) return null;
  return (
    <ScreenLoader
      title={title ?? t('labels.loading')}
      error={error}
      onRetry={onRetry}
      onSignOut={onSignOut}
      signOutProcessing={processing}
    />
  );
}

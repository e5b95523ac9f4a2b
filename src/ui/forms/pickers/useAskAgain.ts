import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';

type Source = { loaded: boolean; error: unknown; refetch: () => Promise<unknown> };

/** For a picker whose options could not be read: it says so, and a press asks again. `<AppPicker {...rest} {...askAgain} />` */
export function useAskAgain({ loaded, error, refetch }: Source) {
  const { t } = useIntl();
  return !loaded && error
    ? {
        disabled: false,
        greyBecause: undefined,
        invalid: true,
        hint: t('errors.api.message'),
        onPress: () => void refetch().catch(noop), // then it says so again
      }
    : undefined;
}

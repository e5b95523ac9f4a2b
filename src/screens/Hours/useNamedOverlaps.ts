import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { AnsweredError } from '@/core/graphql/useApiErrorHandler';
import { isTicked, toggleWorker, type WorkerChoice } from '@/farm/teams/choice';
import type { WorkerRef } from '@/farm/teams/people';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import type { useWorkForm } from './form/useWorkForm';

type Refused = WorkerRef & { name: string };

/** Who has hours at that time already: for his sake the server has refused the whole crew. */
const getRefused = (error: unknown): readonly Refused[] =>
  (CombinedGraphQLErrors.is(error) && (error.errors[0]?.extensions?.people as Refused[] | undefined)) || [];

/**
 * Runs a save of several people's hours. Whoever is refused is named, and can be left out: the next press enters the hours
 * of all others. Where the form says what was done, it is the same for them: if one is left, his own jobs don't take its place.
 */
export function useNamedOverlaps(
  setChoice: (change: (held: WorkerChoice) => WorkerChoice) => void,
  form?: Pick<ReturnType<typeof useWorkForm>, 'work' | 'setWorkLogs'>,
) {
  const { t } = useIntl();
  return async <Result>(count: number, write: () => Promise<Result>): Promise<Result> => {
    try {
      return await write();
    } catch (error) {
      const refused = getRefused(error);
      if (refused.length === 0) throw error;
      const leaveOut = () => {
        form?.setWorkLogs(form.work.chosen);
        setChoice((held) => refused.filter((worker) => isTicked(held, worker)).reduce(toggleWorker, held));
      };
      const names = refused.map(({ name }) => name).join(', ');
      const buttons = [
        { text: t('labels.cancel'), style: 'cancel' as const },
        { text: t('timesheets.overlap.leaveOut'), onPress: leaveOut },
      ];
      throw new AnsweredError(() =>
        showAlert(t('timesheets.overlap.title'), names, refused.length < count ? buttons : undefined),
      );
    }
  };
}

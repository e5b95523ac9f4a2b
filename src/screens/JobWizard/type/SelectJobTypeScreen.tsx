import { useUserData } from '@/core/currentFarm';
import { JobTypeChoice } from '@/farm/jobDraft/typeChoice/JobTypeChoice';
import { useIntl } from '@/i18n';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';

/** Every new job starts here. On Spanish farms the types stand in two groups. */
export function SelectJobTypeScreen({ route }: ScreenProps<'SelectJobType'> | ScreenProps<'SelectSIEXJobType'>) {
  const { t } = useIntl();
  const { isAdvisor, isSIEXLocation } = useUserData();
  const planTitle = t(isAdvisor ? 'jobs.configureJobType.recommendTitle' : 'jobs.configureJobType.title');
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={isSIEXLocation ? t('spain.jobs.configureJobType.title') : planTitle}
        subtitle={isSIEXLocation ? undefined : t('jobs.configureJobType.subtitle')}
      />
      <JobTypeChoice fields={route.params?.fieldsPreselected} />
    </SafeScreenContainer>
  );
}

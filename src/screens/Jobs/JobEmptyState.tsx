import { StyleSheet, View } from 'react-native';
import { JobTypeChoice } from '@/farm/jobDraft/typeChoice/JobTypeChoice';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_60 } from '@/ui/theme';

/** A farm without any job: what jobs are good for, and the way to the first one */
export function JobEmptyState() {
  const { t } = useIntl();
  return (
    <View style={styles.column}>
      <AppText weight="bold" style={styles.title}>
        {t('jobs.emptyState.title')}
      </AppText>
      <AppText weight="bold" style={styles.subtitle}>
        {t('jobs.emptyState.subtitle')}
      </AppText>
      <AppText style={styles.description}>{t('jobs.emptyState.description')}</AppText>
      <AppText weight="bold" style={styles.prompt}>
        {t('jobs.emptyState.chooseJobType')}
      </AppText>
      <JobTypeChoice isEmbedded />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { paddingTop: 16 },
  title: { fontSize: 22, textAlign: 'center' },
  subtitle: { marginTop: 16, fontSize: 18, textAlign: 'center' },
  description: {
    marginTop: 8,
    marginHorizontal: 16,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: COLOR_BLACK_60,
  },
  prompt: { marginTop: 24, fontSize: 16, textAlign: 'center' },
});

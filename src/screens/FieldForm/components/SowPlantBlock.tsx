import { StyleSheet, View } from 'react-native';
import { JobTypeEnum } from '@/core/schema/enums';
import type { Field } from '@/farm/fields';
import { useJobStore } from '@/farm/jobDraft/store';
import { useActiveSowPlantJobs } from '@/farm/jobs/fieldJobs';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { COLOR_BLACK_60, COLOR_ERROR } from '@/ui/theme';
import { useAppNavigation } from '@/ui/navigation';

/** The way to another type or other crops of a stored field: a job that sows or plants them */
export function SowPlantBlock({ field }: { field: Field }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hasActiveSowPlantJobs, loading } = useActiveSowPlantJobs({ fieldIds: [field.id] });

  const startJob = () => {
    const job = useJobStore.getState();
    job.resetStore();
    job.setJobType(JobTypeEnum.SowPlant);
    job.setFields([field]);
    // Closing the wizard leads back to this form.
    const initialNavigationDepth = navigation.getState().routes.length;
    job.setJobCreationSourceData({ source: 'editField', initialNavigationDepth });
    navigation.navigate('ConfigureSowPlant');
  };
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText style={styles.hint}>{t('fields.edit.sowPlantHint')}</AppText>
        {hasActiveSowPlantJobs && <AppText style={styles.warning}>{t('fields.edit.sowPlantActiveJobWarning')}</AppText>}
      </View>
      <OutlinedPrimaryButton
        disabled={loading}
        greyBecause={hasActiveSowPlantJobs ? t('fields.edit.sowPlantActiveJobWarning') : undefined}
        onPress={startJob}
        style={styles.button}
      >
        {t('fields.edit.createSowPlantJob')}
      </OutlinedPrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  hint: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  warning: { fontSize: 14, color: COLOR_ERROR },
  button: { paddingHorizontal: 12 },
});

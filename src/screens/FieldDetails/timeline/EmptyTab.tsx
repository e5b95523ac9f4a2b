import { StyleSheet, View } from 'react-native';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { HarvestBigIcon, type Icon, JobsBigIcon, NotesBigIcon } from '@/ui/icons';
import { getDefaultCircleScheme, OnboardingComponent } from '@/ui/intro';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_PRIMARY_90 } from '@/ui/theme';

const ICONS: Record<'notes' | 'jobs' | 'harvest', Icon> = {
  notes: NotesBigIcon,
  jobs: JobsBigIcon,
  harvest: HarvestBigIcon,
};

type EmptyTabProps = {
  of: keyof typeof ICONS;
  /** Missing for those who may not add anything */
  onPress?: () => void;
};

/** A field without any notes, jobs or harvests yet, and the way to the first one */
export function EmptyTab({ of, onPress }: EmptyTabProps) {
  const { t } = useIntl();
  const Icon = ICONS[of];
  return (
    <CenterView style={styles.empty}>
      <Icon width={44} height={44} color={COLOR_PRIMARY_90} />
      <AppText weight="bold" style={styles.title}>
        {t(`fields.fieldDetails.emptyState.${of}.title`)}
      </AppText>
      <AppText style={styles.description}>{t(`fields.fieldDetails.emptyState.${of}.description`)}</AppText>
      {onPress && <AppButton onPress={onPress}>{t(`fields.fieldDetails.emptyState.${of}.button`)}</AppButton>}
    </CenterView>
  );
}

const DIAGRAMS = {
  harvest: getDefaultCircleScheme({ active: ['fields', 'harvest'], hide: ['hours', 'sales'] }),
  hours: getDefaultCircleScheme({ active: ['fields', 'hours'], hide: ['sales'] }),
};

type IntroProps = { title: TextKey; description: TextKey; feature: keyof typeof DIAGRAMS };

/** What a tab will show once something was recorded elsewhere */
export function TabIntro({ title, description, feature }: IntroProps) {
  const { t } = useIntl();
  return (
    <View>
      <CenterView style={styles.empty}>
        <AppText weight="bold" style={styles.title}>
          {t(title)}
        </AppText>
        <AppText style={styles.description}>{t(description)}</AppText>
      </CenterView>
      <OnboardingComponent {...DIAGRAMS[feature]} />
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { gap: 12, paddingVertical: 24 },
  title: { fontSize: 18, textAlign: 'center' },
  description: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: COLOR_BLACK_60 },
});

import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_60 } from '@/ui/theme';

/** What a picker of fields says on a farm that has none. Only those who may create fields are offered to. */
export function EmptyState({ onAddField }: { onAddField?: () => void }) {
  const { t } = useIntl();
  return (
    <CenterView style={styles.screen}>
      <AppText weight="bold" style={styles.title}>
        {t('jobs.selectField.emptyState.title')}
      </AppText>
      <AppText style={styles.description}>{t('jobs.selectField.emptyState.description')}</AppText>
      {onAddField && <AppButton onPress={onAddField}>{t('jobs.selectField.addField')}</AppButton>}
    </CenterView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 16, padding: 32 },
  title: { fontSize: 20, textAlign: 'center' },
  description: { marginBottom: 8, fontSize: 16, lineHeight: 24, textAlign: 'center', color: COLOR_BLACK_60 },
});

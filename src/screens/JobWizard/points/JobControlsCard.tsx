import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ActionButton } from '@/ui/controls/buttons';
import { tellMissing } from '@/ui/forms/missing';
import { DocumentIcon, PencilIcon } from '@/ui/icons';
import { COLOR_BLACK_60, COLOR_MAIN, COLOR_NEUTRAL_100, COLOR_WHITE, elevation } from '@/ui/theme';

type JobControlsCardProps = {
  title: string;
  locationCount: number;
  onSaveDraft: () => void;
  onAssign: () => void;
  /** The draft is being read. */
  disabled?: boolean;
  /** It is being saved. */
  busy: boolean;
  style?: StyleProp<ViewStyle>;
};

/** How many places are marked, and what becomes of them */
export function JobControlsCard({
  title,
  locationCount,
  onSaveDraft,
  onAssign,
  disabled: isLoading = false,
  busy,
  style,
}: JobControlsCardProps) {
  const { t } = useIntl();
  const missing = tellMissing([locationCount === 0 && t('jobs.jobSummary.locations')]);
  const disabled = isLoading || missing !== undefined;
  const getInk = (color: string) => (disabled ? COLOR_NEUTRAL_100 : color);
  return (
    <View style={[styles.card, style]}>
      <AppText weight="bold" numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.count}>{t('countables.locations', { count: locationCount })}</AppText>
      <View style={styles.buttons}>
        <ActionButton
          disabled={disabled}
          greyBecause={missing}
          busy={busy}
          onPress={onSaveDraft}
          appendLeft={<DocumentIcon width={20} height={20} color={getInk(COLOR_WHITE)} />}
          style={[styles.button, !disabled && styles.filled]}
          textStyle={!disabled && styles.filledLabel}
        >
          {t('jobs.configureMultiLocation.saveDraft')}
        </ActionButton>
        <ActionButton
          disabled={disabled}
          greyBecause={missing}
          onPress={onAssign}
          appendLeft={<PencilIcon width={20} height={20} color={getInk(COLOR_MAIN)} />}
          style={styles.button}
        >
          {t('jobs.configureMultiLocation.assignJob')}
        </ActionButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 12, paddingHorizontal: 16, borderRadius: 8, backgroundColor: COLOR_WHITE, ...elevation(3) },
  title: { fontSize: 16 },
  count: { fontSize: 14, color: COLOR_BLACK_60 },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 12 },
  button: { flex: 1, gap: 6, minHeight: 44, paddingHorizontal: 4 },
  filled: { borderColor: COLOR_MAIN, backgroundColor: COLOR_MAIN },
  filledLabel: { color: COLOR_WHITE },
});

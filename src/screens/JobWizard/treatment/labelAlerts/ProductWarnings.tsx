import { StyleSheet, View } from 'react-native';
import { formatLabelRate, formatRemainingVolumeFromSeason } from '@/farm/jobDraft/labelAlerts';
import type { DraftField } from '@/farm/jobDraft/types';
import { type PlannedTreatment, useLabelAlerts } from '@/farm/jobDraft/useLabelAlerts';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import { WarningAlertCard } from './WarningAlertCard';

type ProductWarningsProps = {
  planned: PlannedTreatment;
  fields: readonly DraftField[];
  onAdjustAmount: (amount: string) => void;
};

/** Under a product of a new job: where its label is not kept to. A press shows it field by field. */
export function ProductWarnings({ planned, fields, onAdjustAmount }: ProductWarningsProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { maxApplications, intervals, perApplication, compliantRate, perSeason } = useLabelAlerts(planned, fields);
  const remaining = formatRemainingVolumeFromSeason(perSeason, t);
  const countFields = ({ length: count }: readonly unknown[]) => ({
    count,
    field: t(count === 1 ? 'products.alert.onOneField' : 'products.alert.onManyFields'),
  });
  const messages = [
    maxApplications.length > 0 && t('products.alert.maxApplicationText', countFields(maxApplications)),
    intervals.length > 0 && t('products.alert.applicationIntervalText', countFields(intervals)),
    compliantRate &&
      t('products.alert.maxVolumePerApplicationText', {
        rate: formatLabelRate(perApplication!.applicationRate, perApplication!.applicationRateUnit, t),
        max: formatLabelRate(perApplication!.allowedMaxVolume, perApplication!.allowedMaxVolumeUnit, t),
      }),
    remaining && t('products.alert.remainingVolumeText', { ...countFields(perSeason), remaining }),
  ];
  if (!messages.some(Boolean)) return null;
  return (
    <View style={styles.cards}>
      {messages.map(
        (message, index) =>
          message && (
            <WarningAlertCard
              key={index}
              message={message}
              onPress={() => navigation.navigate('LabelAlerts', { ...planned, onAdjustAmount })}
              {...(index === TOO_MUCH && {
                actionLabel: t('products.alert.changeToCompliantRate'),
                onActionPress: () => onAdjustAmount(compliantRate!),
              })}
            />
          ),
      )}
    </View>
  );
}

/** The place of the one message that can be mended here */
const TOO_MUCH = 2;

const styles = StyleSheet.create({ cards: { marginTop: 8 } });

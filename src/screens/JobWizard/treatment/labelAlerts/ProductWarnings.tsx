import { StyleSheet, View } from 'react-native';
import { formatLabelRate, formatRemainingVolumeFromSeason } from '@/farm/jobDraft/labelAlerts';
import { useJobStore } from '@/farm/jobDraft/store';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';
import type { DraftField } from '@/farm/jobDraft/types';
import { type PlannedTreatment, useLabelAlerts } from '@/farm/jobDraft/useLabelAlerts';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { useAppNavigation } from '@/ui/navigation';
import { WarningAlertCard } from './WarningAlertCard';

type ProductWarningsProps = {
  planned: PlannedTreatment;
  fields: readonly DraftField[];
  /** Where the product isn't named above */
  name?: string;
  onAdjustAmount?: (amount: string) => void;
};

/** Under a product of a new job: where its label is not kept to. A press shows it field by field. */
export function ProductWarnings({ planned, fields, name, onAdjustAmount }: ProductWarningsProps) {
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
              message={name ? `${name}: ${message}` : message}
              onPress={() => navigation.navigate('LabelAlerts', { ...planned, onAdjustAmount })}
              {...(index === TOO_MUCH &&
                onAdjustAmount && {
                  actionLabel: t('products.alert.changeToCompliantRate'),
                  onActionPress: () => onAdjustAmount(compliantRate!),
                })}
            />
          ),
      )}
    </View>
  );
}

/** Under a tank mix: its rates may have been adjusted since they were typed. */
export function MixWarnings({ treatments }: { treatments: readonly TreatmentListItemType[] }) {
  const fields = useJobStore((draft) => draft.fields);
  const isNewJob = useJobStore((draft) => draft.isNewJob);
  if (!isNewJob) return null;
  return treatments.map((treatment) => (
    <ProductWarnings key={treatment.id} name={treatment.name} planned={toPlanned(treatment)} fields={fields} />
  ));
}

export const toPlanned = ({ originalTreatment, amount, unit }: TreatmentListItemType): PlannedTreatment => ({
  treatmentId: originalTreatment.id,
  applicationRate: inputToNumber(amount),
  applicationRateUnit: unit,
});

/** The place of the one message that can be mended here */
const TOO_MUCH = 2;

const styles = StyleSheet.create({ cards: { marginTop: 8 } });

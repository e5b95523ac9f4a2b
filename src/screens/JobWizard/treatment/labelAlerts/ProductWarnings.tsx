import { StyleSheet, View } from 'react-native';
import { isRecord } from '@/farm/jobDraft/adjustment';
import { formatExcess, formatRemainingVolumeFromSeason } from '@/farm/jobDraft/labelAlerts';
import { useJobStore } from '@/farm/jobDraft/store';
import type { DraftField, JobDraft } from '@/farm/jobDraft/types';
import { toPlanned } from '@/farm/jobDraft/uses';
import { type PlannedTreatment, useLabelAlerts } from '@/farm/jobDraft/useLabelAlerts';
import { getLitersPerHectare } from '@/farm/tankMix/water';
import { useIntl } from '@/i18n';
import { useArrival } from '@/ui/feedback/ArriveTogether';
import { useAppNavigation } from '@/ui/navigation';
import { WarningAlertCard } from './WarningAlertCard';

type ProductWarningsProps = {
  planned: PlannedTreatment;
  fields: readonly DraftField[];
  /** Where the product isn't named above */
  name?: string;
  onAdjustAmount?: (amount: string) => void;
};

/**
 * Under a product: where its label is not kept to. A press shows it field by field. What a saved job has of a season is in
 * the counts already: there only the rate is held against the label, and no longer once the job is done.
 */
export function ProductWarnings({ planned, fields, name, onAdjustAmount }: ProductWarningsProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const isNewJob = useJobStore((draft) => draft.isNewJob);
  const isDone = useJobStore(isRecord);
  const { maxApplications, intervals, perApplication, compliantRate, perSeason, isLoading } = useLabelAlerts(
    planned,
    fields,
  );
  useArrival(isLoading);
  const remaining = formatRemainingVolumeFromSeason(perSeason, t);
  const showByField = () =>
    navigation.navigate('LabelAlerts', { ...planned, fieldIds: fields.map(({ id }) => id), onAdjustAmount });
  const countFields = ({ length: count }: readonly unknown[]) => ({
    count,
    field: t(count === 1 ? 'products.alert.onOneField' : 'products.alert.onManyFields'),
  });
  const messages = [
    isNewJob && maxApplications.length > 0 && t('products.alert.maxApplicationText', countFields(maxApplications)),
    isNewJob && intervals.length > 0 && t('products.alert.applicationIntervalText', countFields(intervals)),
    compliantRate && t('products.alert.maxVolumePerApplicationText', formatExcess(perApplication!, t)),
    isNewJob && remaining && t('products.alert.remainingVolumeText', { ...countFields(perSeason), remaining }),
  ];
  if (isDone || !messages.some(Boolean)) return null;
  return (
    <View style={styles.cards}>
      {messages.map(
        (message, index) =>
          message && (
            <WarningAlertCard
              key={index}
              message={name ? `${name}: ${message}` : message}
              onPress={isNewJob ? showByField : undefined}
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

type MixWarningsProps = { mix: Pick<JobDraft, 'treatments' | 'equipment' | 'adjustedWaterPercentage'> };

/** Under a tank mix: its rates may have been adjusted since they were typed, and now the amount of water is known. */
export function MixWarnings({ mix }: MixWarningsProps) {
  const fields = useJobStore((draft) => draft.fields);
  const litersPerHectare = getLitersPerHectare(mix);
  return mix.treatments.map((treatment) => (
    <ProductWarnings
      key={treatment.id}
      name={treatment.name}
      {...toPlanned(treatment, mix.treatments, fields, litersPerHectare)}
    />
  ));
}

/** The place of the one message that can be mended here */
const TOO_MUCH = 2;

const styles = StyleSheet.create({ cards: { marginTop: 8 } });

import { StyleSheet, View } from 'react-native';
import { getTreatmentCausesList } from '@/farm/causes/causeNames';
import { useDeleteTreatmentMutation, type Treatment } from '@/farm/products/data';
import { formatRate } from '@/farm/products/treatmentTexts';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { AppText } from '@/ui/AppText';
import { askToDelete } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { useRemoval } from './useRemoval';

type TreatmentItemProps = { treatment: Treatment; productId: string; isLastTreatment: boolean };

/** One use of a product, to change it or to take it out */
export function TreatmentItem({ treatment, productId, isLastTreatment }: TreatmentItemProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const deleteTreatment = useDeleteTreatmentMutation();
  const { remove, isRemoving } = useRemoval(
    () => deleteTreatment(productId, treatment.id),
    'errors.deleteTreatment.message',
  );
  const rate = formatRate(treatment, t);

  const edit = () =>
    navigation.navigate('EditTreatment', { editTreatment: treatment, productId, treatmentId: treatment.id });
  const refuse = () =>
    showAlert(t('prompts.deleteLastTreatment.title'), t('prompts.deleteLastTreatment.message'), [
      { text: t('prompts.deleteLastTreatment.ok') },
    ]);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText style={styles.rate}>{rate}</AppText>
        <AppText numberOfLines={1} style={styles.causes}>
          {getTreatmentCausesList(treatment.treatmentCauses, t)}
        </AppText>
      </View>
      <RecordMenu
        record={rate}
        onEdit={edit}
        onDelete={isLastTreatment ? refuse : () => askToDelete(t('prompts.deleteNamed.title', { name: rate }), remove)}
        disabled={isRemoving}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  texts: { flex: 1, gap: 4 },
  rate: { fontSize: 16 },
  causes: { fontSize: 14, color: COLOR_BLACK_60 },
});

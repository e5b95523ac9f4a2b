import { StyleSheet, View } from 'react-native';
import { useJobStore } from '@/farm/jobDraft/store';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';
import { toPlanned } from '@/farm/jobDraft/uses';
import { getLitersPerHectare } from '@/farm/tankMix/water';
import { inputToNumber } from '@/lib/numbers';
import type { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { Divider } from '@/ui/layout';
import { ProductWarnings } from './labelAlerts/ProductWarnings';
import { TreatmentPickerItem } from './TreatmentPickerItem';

type Treatments = readonly TreatmentListItemType[];

type TreatmentRowsProps = {
  treatments: Treatments;
  setTreatments: (change: (current: Treatments) => Treatments) => void;
  inputHelper: InputHelper;
};

/** The name under which the input helper of a form knows the amount of a row */
export const getAmountName = (index: number): string => `product-amount${index}`;

/** The products of a job, each with its rate. While the job is new, their labels have a say. */
export function TreatmentRows({ treatments, setTreatments, inputHelper }: TreatmentRowsProps) {
  const fields = useJobStore((draft) => draft.fields);
  const litersPerHectare = useJobStore(getLitersPerHectare); // known to those who come back from a later step
  return treatments.map((treatment, index) => {
    const change = (changed: Partial<TreatmentListItemType>) =>
      setTreatments((current) => current.map((one, place) => (place === index ? { ...one, ...changed } : one)));
    const asked = toPlanned(treatment, treatments, fields, litersPerHectare);
    const isAlone = asked.planned.applicationRate === inputToNumber(treatment.amount);
    return (
      <View key={treatment.originalTreatment.id} style={styles.row}>
        {index > 0 && <Divider style={styles.divider} />}
        <TreatmentPickerItem
          treatment={treatment}
          onChange={change}
          asked={asked}
          onRemove={() => setTreatments((current) => current.filter((_, place) => place !== index))}
          inputHelper={inputHelper}
          inputName={getAmountName(index)}
        />
        <ProductWarnings
          {...asked}
          onAdjustAmount={isAlone ? (amount) => change({ amount, isTyped: false }) : undefined}
        />
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { marginTop: 16 },
  divider: { marginBottom: 16 },
});

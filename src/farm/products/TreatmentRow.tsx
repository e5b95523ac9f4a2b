import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { TouchableComponent } from '@/ui/touch/TouchableComponent';
import { ProductImages } from './ProductImages';
import { formatRate } from './treatmentTexts';

type TreatmentRowProps = {
  /** Of the product */
  name: string;
  treatment: Parameters<typeof formatRate>[0] & { treatmentCauses?: readonly { name: string }[] | null };
  productCountry?: string | null;
  libraryImage?: string | null;
  isSelected: boolean;
  onPress: () => void;
};

/** A treatment that can be chosen, with its product, its rate and what it is used against */
export function TreatmentRow({ name, treatment, isSelected, onPress, ...source }: TreatmentRowProps) {
  const { t } = useIntl();
  const causes = treatment.treatmentCauses?.map((cause) => cause.name).join(', ');
  const chosen = isSelected && styles.chosen;
  return (
    <TouchableComponent accessibilityRole="checkbox" aria-checked={isSelected} onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.title}>
          <AppText weight="bold" numberOfLines={1} style={[styles.name, chosen]}>
            {name}
          </AppText>
          <ProductImages {...source} />
        </View>
        {/* Written out, however narrow the phone: half a unit makes another dose. */}
        <AppText style={[styles.line, chosen]}>{formatRate(treatment, t)}</AppText>
        {!!causes && (
          <AppText numberOfLines={1} style={[styles.line, chosen]}>
            {causes}
          </AppText>
        )}
      </View>
      <Checkbox checked={isSelected} />
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  name: { flexShrink: 1, fontSize: 16 },
  line: { fontSize: 14, color: COLOR_BLACK_60 },
  chosen: { color: COLOR_MAIN },
});

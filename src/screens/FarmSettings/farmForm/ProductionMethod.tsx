import { StyleSheet, View } from 'react-native';
import type { ProductionMethodEnum } from '@/core/schema/enums';
import { useProductionMethodList } from '@/farm/fields';
import { toggleId } from '@/ui/forms/options/options';
import { ChoiceChip } from '@/ui/forms/record/ChoiceChip';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';

type ProductionMethodProps = {
  /** In the order in which they were chosen */
  value: readonly ProductionMethodEnum[];
  setValue: (methods: ProductionMethodEnum[]) => void;
  readOnly: boolean;
};

export const ProductionMethod = ({ value, setValue, readOnly }: ProductionMethodProps) => (
  <>
    <SectionTitle title="fields.meta.productionMethod" />
    <View style={styles.chips}>
      {useProductionMethodList(true).map((method) => (
        <ChoiceChip
          key={method.id}
          label={method.value}
          isSelected={value.includes(method.id)}
          disabled={readOnly}
          onPress={() => setValue(toggleId([...value], method.id) as ProductionMethodEnum[])}
        />
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 24 },
});

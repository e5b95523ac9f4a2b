import { StyleSheet, View } from 'react-native';
import type { ProductTypeEnum } from '@/core/schema/enums';
import type { IngredientValues } from '@/farm/products/form/productValues';
import { useIntl, type TextKey } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { Divider } from '@/ui/layout';
import { IngredientRow } from './IngredientRow';

type IngredientListProps = {
  title: TextKey;
  subtitle?: TextKey;
  type: ProductTypeEnum;
  /** Active substances, or the others. A fertilizer has one list for all. */
  active?: boolean;
  rows: readonly IngredientValues[];
  setRows: (change: (rows: readonly IngredientValues[]) => IngredientValues[]) => void;
};

/** One part of the product's ingredients: each row changes its own place in the whole list. */
export function IngredientList({ title, subtitle, type, active, rows, setRows }: IngredientListProps) {
  const { t } = useIntl();
  const isListed = (row: IngredientValues) => active === undefined || !!row.active === active;
  const add = () => setRows((held) => [...held, { name: '', active: !!active }]);
  const remove = (index: number) => setRows((held) => held.filter((_, other) => other !== index));
  const change = (index: number, changes: Partial<IngredientValues>) =>
    setRows((held) => held.map((row, other) => (other === index ? { ...row, ...changes } : row)));

  const addId = active ? 'addActiveIngredientHeaderButton' : 'addOtherIngredientHeaderButton';
  const listed = rows.flatMap((row, index) => (isListed(row) ? { row, index } : []));
  return (
    <View style={styles.section}>
      <SectionTitle
        title={title}
        note={subtitle}
        action={
          <AddButton testID={active === undefined ? 'addIngredientHeaderButton' : addId} onPress={add}>
            {t('labels.add')}
          </AddButton>
        }
      />
      {listed.map(({ row, index }, place) => (
        <View key={index}>
          {place > 0 && <Divider />}
          <IngredientRow
            type={type}
            form={{ values: row, change: (changes) => change(index, changes) }}
            onRemove={() => remove(index)}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 24 },
});

import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { FieldTypeEnum } from '@/core/schema/enums';
import { useFieldMetaStore, VarietyInputs } from '@/farm/fieldForm';
import { canVarietyBeRemoved, formatCategoryName, type FormVariety, type VarietyCategory } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { emptyArr } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { AddButton, NewRemoveButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_38 } from '@/ui/theme';
import { CARD_INTERVAL, CARD_MARGIN, CARD_WIDTH, getCardOffset } from './cards';

type CategoryBlockProps = { category: VarietyCategory; disabled?: boolean };

/** The varieties of one crop, each on a card; the cards lie side by side. */
export function CategoryBlock({ category, disabled = false }: CategoryBlockProps) {
  const { t } = useIntl();
  const { width } = useWindowDimensions();
  const row = useRef<ScrollView>(null);
  const fieldType = useFieldMetaStore((form) => form.fieldType);
  const varieties = useFieldMetaStore((form) => form.varieties[category.id]) ?? (emptyArr as FormVariety[]);
  const canBeRemoved = useFieldMetaStore((form) => canVarietyBeRemoved(form.varieties)) && !disabled;
  const isComplete = Boolean(category.localizedName?.trim()) && varieties.every(({ name }) => name.trim());

  const add = () => {
    useFieldMetaStore.getState().addVariety(category);
    setTimeout(() => row.current?.scrollToEnd()); // once the new card has its place
  };
  return (
    <View style={styles.block}>
      <Divider />
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {fieldType === FieldTypeEnum.Rows ? formatCategoryName(category) : t('fields.meta.variety')}
      </AppText>
      <ScrollView
        ref={row}
        horizontal
        snapToInterval={CARD_INTERVAL}
        snapToAlignment="center"
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.row}
        contentContainerStyle={styles.cards}
      >
        {varieties.map((variety, index) => (
          <FieldVariety
            key={variety.id ?? index}
            variety={variety}
            category={category}
            index={index}
            canBeRemoved={canBeRemoved}
            disabled={disabled}
            onPress={() => row.current?.scrollTo({ x: getCardOffset(index, varieties.length, width) })}
          />
        ))}
      </ScrollView>
      <AddButton disabled={disabled || !isComplete} onPress={add}>
        {t('fields.meta.addVariety')}
      </AddButton>
    </View>
  );
}

type FieldVarietyProps = {
  variety: FormVariety;
  category: VarietyCategory;
  /** Its place within the category */
  index: number;
  canBeRemoved: boolean;
  disabled: boolean;
  onPress: () => void;
};

function FieldVariety({ variety, category, index, canBeRemoved, disabled, onPress }: FieldVarietyProps) {
  const { t } = useIntl();
  const fieldType = useFieldMetaStore((form) => form.fieldType);
  const isBalanced = useFieldMetaStore((form) => form.isVarietiesBalanced);
  const { onVarietyChange, onVarietyRemove } = useFieldMetaStore.getState();
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={[styles.card, disabled && styles.disabled]}>
      <VarietyInputs
        variety={variety}
        fieldType={fieldType}
        onChange={(change) => onVarietyChange(index, category, change)}
        isUnbalanced={!isBalanced}
        isShareLocked={!canBeRemoved}
        disabled={disabled}
      />
      {canBeRemoved && (
        <NewRemoveButton
          accessibilityLabel={t('labels.delete')}
          onPress={() => onVarietyRemove(index, category)}
          style={styles.remove}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  title: { fontSize: 16 },
  row: { marginHorizontal: -CARD_MARGIN },
  cards: { gap: CARD_MARGIN, paddingHorizontal: CARD_MARGIN },
  card: {
    width: CARD_WIDTH,
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_38,
  },
  disabled: { borderColor: COLOR_BLACK_12 },
  remove: { alignSelf: 'flex-end', marginBottom: -8, marginRight: -8 },
});

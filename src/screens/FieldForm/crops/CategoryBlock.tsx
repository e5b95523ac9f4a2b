import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { CropSection, useFieldMetaStore, VarietyInputs } from '@/farm/fieldForm';
import { canVarietyBeRemoved, type FormVariety, type VarietyCategory } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { NewRemoveButton } from '@/ui/controls/buttons';
import { useColumnWidth } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_38 } from '@/ui/theme';
import { CARD_INTERVAL, CARD_MARGIN, CARD_WIDTH, getCardOffset } from './cards';

type CategoryBlockProps = { category: VarietyCategory; disabled?: boolean };

/** The varieties of one crop, each on a card; the cards lie side by side. */
export function CategoryBlock({ category, disabled = false }: CategoryBlockProps) {
  const width = useColumnWidth();
  const row = useRef<ScrollView>(null);
  const showNewCard = () => setTimeout(() => row.current?.scrollToEnd()); // once it has its place
  return (
    <CropSection category={category} disabled={disabled} onVarietyAdded={showNewCard}>
      {(varieties) => (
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
            <VarietyCard
              key={index}
              variety={variety}
              index={index}
              disabled={disabled}
              onPress={() => row.current?.scrollTo({ x: getCardOffset(index, varieties.length, width) })}
            />
          ))}
        </ScrollView>
      )}
    </CropSection>
  );
}

type VarietyCardProps = {
  variety: FormVariety;
  /** Its place within its crop */
  index: number;
  disabled: boolean;
  onPress: () => void;
};

function VarietyCard({ variety, index, disabled, onPress }: VarietyCardProps) {
  const { t } = useIntl();
  const canBeRemoved = useFieldMetaStore((form) => canVarietyBeRemoved(form.varieties)) && !disabled;
  const { onVarietyRemove } = useFieldMetaStore.getState();
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={[styles.card, disabled && styles.disabled]}>
      <VarietyInputs variety={variety} index={index} disabled={disabled} />
      {canBeRemoved && (
        <NewRemoveButton
          accessibilityLabel={t('labels.delete')}
          onPress={() => onVarietyRemove(index, variety.varietyCategory)}
          style={styles.remove}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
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

import { startTransition, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE, elevation } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import type { Field } from '../fields/types';
import { FIELD_FILTER_HEIGHT } from './sizes';
import { useFieldWords } from './useFieldWords';

type FieldButtonsProps = {
  fields: readonly Field[];
  onPress: (field: Field) => void;
  isDisabled: (field: Field) => boolean;
  /** Where fields are chosen on the map */
  isSelected?: (field: Field) => boolean;
  getWarning?: (field: Field) => string | null | undefined;
  /** There is no map to press them on: the list is there for everybody. */
  isPinned?: boolean;
};

/**
 * The fields of a map for a keyboard and for who listens: a point that nobody sees, until it is reached. Then the list
 * stands there, and only then is it made: a farm can have thousands of fields.
 */
export function FieldButtons({ fields, onPress, isPinned = false, ...rest }: FieldButtonsProps) {
  const { t } = useIntl();
  const [isMade, setMade] = useState(false);
  const [isReached, setOpen] = useState(false);
  const isOpen = isReached || isPinned;
  const open = () => {
    setMade(true);
    setOpen(true);
  };
  /** Later than the focus of the next row: between two rows the list stays. */
  const leave = () => startTransition(() => setOpen(false));
  const choose = (field: Field) => {
    if (!rest.isSelected) setOpen(false); // where fields are chosen, the next one may follow
    onPress(field);
  };
  return (
    <View onFocus={open} onBlur={leave} style={[styles.place, isOpen ? styles.open : styles.hidden]}>
      <Touchable aria-expanded={isOpen} onPress={open} style={styles.row}>
        <AppText weight="bold">{t('fields.tabName')}</AppText>
      </Touchable>
      {(isMade || isPinned) && (
        <ScrollView style={styles.list}>
          {fields.map((field) => (
            <FieldButton key={field.id} field={field} onPress={choose} {...rest} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

type FieldButtonProps = Omit<FieldButtonsProps, 'fields'> & { field: Field };

function FieldButton({ field, onPress, isDisabled, isSelected, getWarning }: FieldButtonProps) {
  const { name, crops, hazards } = useFieldWords()(field);
  const isChosen = isSelected?.(field);
  return (
    <Touchable aria-selected={isChosen} disabled={isDisabled(field)} onPress={() => onPress(field)} style={styles.row}>
      <AppText weight={isChosen ? 'bold' : 'regular'}>
        {[name, crops, getWarning?.(field), hazards].filter(Boolean).join(', ')}
      </AppText>
    </Touchable>
  );
}

const WIDTH = 280;

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, top: FIELD_FILTER_HEIGHT, zIndex: 20, overflow: 'hidden' }, // over the markers
  hidden: { width: 1, height: 1 },
  open: { maxHeight: '50%', borderRadius: 8, backgroundColor: COLOR_WHITE, ...elevation(6) },
  list: { width: WIDTH },
  row: { width: WIDTH, paddingVertical: 10, paddingHorizontal: 16 },
});

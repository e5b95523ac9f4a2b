import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/ui/navigation';
import { AppText } from '../../AppText';
import { Radio } from '../../controls/selection';
import { Touchable } from '../../touch/Touchable';
import { TextFilter } from '../search/TextFilter';
import { finish, InputScreenLayout } from './InputScreenLayout';
import { filterPickerOptions, type PickerOption } from './pickerOptions';
import { COLUMN } from '../../layout';

export type PickerOptionsParams = {
  title?: string;
  buttonText?: string;
  value: string;
  options: readonly PickerOption[];
  onDone: (id: string) => void;
};

const OPTION_ITEM_HEIGHT = 48;

/** Picks one of many options. */
export function PickerOptionsScreen({ navigation, route }: ScreenProps<'PickerOptions'>) {
  const { title, buttonText, value, options, onDone } = route.params;
  const [selectedId, setSelectedId] = useState(value);
  const [query, setQuery] = useState('');
  return (
    <InputScreenLayout
      title={title}
      buttonText={buttonText}
      onDone={() => finish(navigation, () => onDone(selectedId))}
    >
      <FlatList
        contentContainerStyle={COLUMN}
        data={filterPickerOptions(options, query)}
        keyExtractor={({ id }) => id}
        getItemLayout={(_, index) => ({ length: OPTION_ITEM_HEIGHT, offset: OPTION_ITEM_HEIGHT * index, index })}
        renderItem={({ item }) => <OptionItem {...item} selectedId={selectedId} onPress={setSelectedId} />}
        ListHeaderComponent={
          <View style={styles.search}>
            <TextFilter fullWidth onChange={setQuery} debounce={0} />
          </View>
        }
        keyboardShouldPersistTaps="handled"
        initialNumToRender={20}
        maxToRenderPerBatch={10}
        windowSize={11}
        style={styles.list}
      />
    </InputScreenLayout>
  );
}

type OptionItemProps = PickerOption & { selectedId: string; onPress: (id: string) => void };

const OptionItem = ({ id, shortValue, value, selectedId, onPress }: OptionItemProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={id === selectedId}
    onPress={() => onPress(id)}
    style={styles.option}
  >
    {!!shortValue && <AppText style={styles.text}>{shortValue}</AppText>}
    <AppText numberOfLines={1} style={[styles.text, styles.value]}>
      {value}
    </AppText>
    <Radio checked={id === selectedId} />
  </Touchable>
);

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch' },
  search: { paddingHorizontal: 16 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 16, height: OPTION_ITEM_HEIGHT, paddingHorizontal: 24 },
  text: { fontSize: 16, lineHeight: 24 },
  value: { flex: 1 },
});

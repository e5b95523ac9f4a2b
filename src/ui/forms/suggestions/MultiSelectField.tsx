import { useState } from 'react';
import { hitSlop } from '../../touch/hitSlop';
import { SelectedItem } from '../fields/SelectedItem';
import { TextField, type TextFieldProps } from '../fields/TextField';
import type { AutocompletableItem } from '../itemList/items';
import { useSuggestions } from './useSuggestions';

type MultiSelectFieldProps = Omit<TextFieldProps, 'value'> & {
  id: string;
  values: readonly string[];
  onSelect: (keyOrText: string) => void;
  onDeselect: (value: string) => void;
  /** The text of a value's chip. */
  valueFormatter?: (value: string) => string;
  data: readonly AutocompletableItem[];
  /** Shows the list before anything is typed. */
  alwaysShowOptions?: boolean;
};

/** Offered to forms: several values, picked from a list under the field or typed. */
export function MultiSelectField({
  id,
  values,
  onSelect,
  onDeselect,
  valueFormatter = (value) => value,
  data,
  alwaysShowOptions = false,
  onFocus,
  onBlur,
  ...rest
}: MultiSelectFieldProps) {
  const [text, setText] = useState('');
  const add = (keyOrText: string) => {
    if (keyOrText === '') return;
    onSelect(keyOrText);
    setText('');
  };
  const { dock, setFocused } = useSuggestions({
    id,
    text,
    items: data.filter(({ key }) => !values.includes(key)),
    isShown: (shown) => alwaysShowOptions || shown !== '',
    onPress: add,
  });
  return (
    <TextField
      hitSlop={hitSlop(4, 12, 12, 0)}
      {...rest}
      wrapperRef={dock}
      value={text}
      onChangeText={setText}
      blurOnSubmit={false}
      onSubmitEditing={() => add(text)}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        add(text);
        onBlur?.(event);
      }}
      renderOnLeftSide={() =>
        values.map((value) => (
          <SelectedItem key={value} value={value} onRemove={onDeselect}>
            {valueFormatter(value)}
          </SelectedItem>
        ))
      }
    />
  );
}

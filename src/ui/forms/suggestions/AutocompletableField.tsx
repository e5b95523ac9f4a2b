import { useImperativeHandle, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { hitSlop } from '../../touch/hitSlop';
import { TextField, type TextFieldProps } from '../fields/TextField';
import type { AutocompletableItem } from '../itemList/items';
import { EndButton } from './EndButton';
import { useSuggestions } from './useSuggestions';
import { useTypedText } from './useTypedText';

type AutocompletableFieldProps = TextFieldProps & {
  id: string;
  value: string;
  /** Receives the typed text, or the key of a pressed choice. */
  onSelect: (text: string) => void;
  data: readonly AutocompletableItem[];
};

/** Offered to forms: a text field that proposes what others have typed before. */
export function AutocompletableField({
  id,
  value,
  onSelect,
  data,
  onFocus,
  onBlur,
  ref,
  ...rest
}: AutocompletableFieldProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!, []);
  const [text, setText] = useTypedText(value);
  // An empty field offers nothing until its arrow is pressed.
  const [minLength, setMinLength] = useState(1);
  const { dock, focused, setFocused, visible, hasMatches } = useSuggestions({
    id,
    text,
    items: data.filter(({ key }) => key !== value),
    isShown: (shown) => shown.length >= minLength,
    onPress: onSelect,
  });

  const toggleList = () => {
    if (focused && text) return input.current?.blur();
    setMinLength(0);
    return input.current?.focus();
  };
  return (
    <TextField
      hitSlop={hitSlop(4, 12, 12, 0)}
      {...rest}
      ref={input}
      wrapperRef={dock}
      value={text}
      onChangeText={(next) => {
        setText(next);
        onSelect(next);
      }}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        setMinLength(1);
        onBlur?.(event);
      }}
      renderOnRightSide={() => hasMatches && <EndButton kind={visible ? 'open' : 'closed'} onPress={toggleList} />}
    />
  );
}

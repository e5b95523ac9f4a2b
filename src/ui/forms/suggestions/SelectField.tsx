import { useImperativeHandle, useRef } from 'react';
import type { TextInput } from 'react-native';
import { TextField, type TextFieldProps } from '../fields/TextField';
import type { AutocompletableItem } from '../itemList/items';
import { EndButton } from './EndButton';
import { useSuggestions } from './useSuggestions';
import { useTypedText } from './useTypedText';

type SelectFieldProps = TextFieldProps & {
  id: string;
  /** The chosen key, or a free text. */
  value?: string;
  onSelect: (keyOrText: string) => void;
  data: readonly AutocompletableItem[];
  /** Typed text alone is no answer. */
  forceMatch?: boolean;
};

/** A choice from a list under the field, or a text of its own. */
export function SelectField({
  id,
  value = '',
  onSelect,
  data,
  forceMatch = false,
  onFocus,
  onBlur,
  ref,
  ...rest
}: SelectFieldProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!, []);
  const chosen = data.find(({ key }) => key === value);
  const [text, setText] = useTypedText(chosen?.value ?? value);

  // The choice may not have come back as the value yet when the input loses the focus: the typed part must not win.
  const isPicked = useRef(false);
  const { dock, focused, setFocused, hasMatches } = useSuggestions({
    id,
    text,
    items: data,
    isShown: () => true,
    onPress: (key) => {
      isPicked.current = true;
      onSelect(key);
      input.current?.blur();
    },
  });
  const reportTyped = () => {
    if (chosen || isPicked.current) return;
    if (forceMatch) setText('');
    else onSelect(text);
  };

  const clear = () => {
    onSelect('');
    requestAnimationFrame(() => input.current?.focus());
  };
  const toggleList = () => (focused ? input.current?.blur() : input.current?.focus());
  return (
    <TextField
      {...rest}
      ref={input}
      wrapperRef={dock}
      value={text}
      editable={!chosen}
      onChangeText={(next) => {
        setText(next);
        if (!forceMatch) onSelect(next);
      }}
      onFocus={(event) => {
        isPicked.current = false;
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        reportTyped();
        onBlur?.(event);
      }}
      renderOnRightSide={() =>
        chosen ? (
          <EndButton kind="clear" onPress={clear} />
        ) : (
          hasMatches && <EndButton kind={focused ? 'open' : 'closed'} onPress={toggleList} />
        )
      }
    />
  );
}

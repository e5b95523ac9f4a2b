import { type ComponentProps, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { useIntl } from '@/i18n';
import { LONGEST_LINE } from '@/lib/text';
import { AppText } from '../../AppText';
import { AddIcon } from '../../icons';
import { COLOR_BLACK_60, COLOR_BLACK_87, COLOR_MAIN } from '../../theme';
import { Touchable } from '../../touch/Touchable';
import { tellMissing } from '../missing';
import { plainInput } from '../plainInput';

type SubmitInputProps = ComponentProps<typeof View> & {
  value: string;
  onChange: (text: string) => void;
  /** Adds the text and empties it on success. Reports a failure itself before it fails: the text stays for another try. */
  onSubmit: () => Promise<unknown>;
  placeholder?: string;
  /** The text is not acceptable, for `errorText`'s reason. */
  error?: boolean;
  errorText?: string;
};

/** One line that adds what was typed in it to a list. */
export function SubmitInput({
  value,
  onChange,
  onSubmit,
  placeholder,
  error = false,
  errorText,
  style,
  ...rest
}: SubmitInputProps) {
  const { t } = useIntl();
  const running = useRef(false); // a second press can come before the button is drawn as disabled
  const [submitting, setSubmitting] = useState(false);
  const allowed = value.trim() !== '' && !error && !submitting;

  const submit = async () => {
    if (!allowed || running.current) return;
    running.current = true;
    setSubmitting(true);
    try {
      await onSubmit();
      Keyboard.dismiss();
    } catch {
      // The caller has reported it.
    }
    running.current = false;
    setSubmitting(false);
  };
  return (
    <View {...rest} style={[styles.row, style]}>
      <Touchable
        testID="submitButton"
        accessibilityLabel={t('labels.add')}
        disabled={submitting}
        greyBecause={error ? errorText : tellMissing([value.trim() === '' && placeholder])}
        onPress={submit}
        style={styles.button}
      >
        <AddIcon color={COLOR_BLACK_60} />
      </Touchable>
      <View style={styles.column}>
        <TextInput
          testID="submitInput"
          value={value}
          onChangeText={onChange}
          onSubmitEditing={submit}
          blurOnSubmit={false}
          returnKeyType="done"
          placeholder={placeholder}
          placeholderTextColor={COLOR_BLACK_60}
          maxLength={LONGEST_LINE}
          style={[plainInput, styles.input]}
        />
        {error && (
          <AppText testID="submitError" style={styles.error}>
            {errorText}
          </AppText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 56 },
  button: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  column: { flex: 1, height: '100%' },
  input: {
    flex: 1,
    paddingLeft: 16,
    paddingVertical: 16,
    fontSize: 16,
    color: COLOR_BLACK_87,
  },
  error: { position: 'absolute', bottom: 0, left: 16, fontSize: 12, color: COLOR_MAIN },
});

import { useState } from 'react';
import { StyleSheet, type KeyboardTypeOptions } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FooterButton } from '@/ui/controls/footerButtons';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import type { SubmitChange } from './logic';

type UserInfoItemProps = {
  label: string;
  /** What of the profile it is */
  keyValue: 'firstName' | 'lastName' | 'mobilePhone';
  value: string;
  disabled: boolean;
  onSubmit: SubmitChange;
  keyboardType?: KeyboardTypeOptions;
};

/** A text that can be changed in its row. What was typed stays when the row is closed and opened again. */
export function UserInfoItem({ label, keyValue, value, disabled, onSubmit, keyboardType }: UserInfoItemProps) {
  const { t } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const [edited, setEdited] = useState({ text: value, of: value });
  if (edited.of !== value) setEdited({ text: value, of: value });
  return (
    <SettingsItem label={label} editing={isOpen} toggleEditing={() => setOpen(!isOpen)} disabled={disabled}>
      {isOpen ? (
        <>
          <InputOutlined
            accessibilityLabel={label}
            value={edited.text}
            onChangeText={(text) => setEdited({ ...edited, text })}
            keyboardType={keyboardType}
            containerStyle={styles.input}
          />
          <FooterButton
            small
            disabled={disabled}
            style={styles.button}
            onPress={() => onSubmit({ [keyValue]: edited.text }, () => setOpen(false))}
          >
            {t('labels.save')}
          </FooterButton>
        </>
      ) : (
        value !== '' && <AppText style={styles.value}>{value}</AppText>
      )}
    </SettingsItem>
  );
}

const styles = StyleSheet.create({
  value: { fontSize: 16 },
  input: { marginBottom: 16 },
  button: { alignSelf: 'flex-start' },
});

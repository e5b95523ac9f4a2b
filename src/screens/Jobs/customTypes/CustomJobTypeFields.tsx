import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { Touchable } from '@/ui/touch/Touchable';
import type { CustomJobTypeDraft } from './logic';

type CustomJobTypeFieldsProps = {
  draft: CustomJobTypeDraft;
  onChange: (change: Partial<CustomJobTypeDraft>) => void;
  autoFocus?: boolean;
  hint?: string;
};

/** What a farm says about a kind of work of its own */
export function CustomJobTypeFields({ draft, onChange, autoFocus, hint }: CustomJobTypeFieldsProps) {
  const { t } = useIntl();
  const description = useRef<TextInput>(null);
  return (
    <>
      <InputOutlined
        autoFocus={autoFocus}
        label={t('customJobTypes.form.name')}
        hint={hint}
        value={draft.name}
        required
        onChangeText={(name) => onChange({ name })}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => description.current?.focus()}
      />
      <InputOutlined
        ref={description}
        multiline
        label={t('customJobTypes.form.description')}
        value={draft.description}
        onChangeText={(text) => onChange({ description: text })}
        style={styles.description}
      />
      <GpsTrackingToggle
        enabled={draft.isTrackingEnabled}
        onPress={() => onChange({ isTrackingEnabled: !draft.isTrackingEnabled })}
      />
    </>
  );
}

function GpsTrackingToggle({ enabled, onPress }: { enabled: boolean; onPress: () => void }) {
  const { t } = useIntl();
  return (
    <Touchable accessibilityRole="checkbox" aria-checked={enabled} onPress={onPress} style={styles.toggle}>
      <Checkbox checked={enabled} />
      <AppText>{t('customJobTypes.form.gpsToggle')}</AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  description: { minHeight: 96 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
});

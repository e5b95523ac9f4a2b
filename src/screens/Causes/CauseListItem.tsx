import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type * as Api from '@/core/graphql/api';
import type { Cause } from '@/farm/causes/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { askToConfirm } from '@/ui/askToConfirm';
import { FooterButton } from '@/ui/controls/footerButtons';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { CauseTypeChips } from './CauseTypeChips';
import { makeCauseInput } from './logic';

type CauseFormProps = {
  cause: Cause;
  disabled: boolean;
  onSave: (causeId: string, input: Api.CauseInput) => void;
  onDelete: (causeId: string) => void;
};
type CauseListItemProps = CauseFormProps & {
  editing: boolean;
  toggleEditing: (causeId: string) => void;
  hideIcon: boolean;
};

/** A cause that can be changed in its row */
export function CauseListItem({ cause, editing, toggleEditing, hideIcon, ...form }: CauseListItemProps) {
  const { t } = useIntl();
  return (
    <SettingsItem
      label={cause.name}
      editing={editing}
      toggleEditing={() => toggleEditing(cause.id)}
      disabled={form.disabled}
      hideIcon={hideIcon}
    >
      {editing ? (
        <CauseForm cause={cause} {...form} />
      ) : (
        <AppText style={styles.type}>{cause.type && t(`causes.type.${cause.type}`)}</AppText>
      )}
    </SettingsItem>
  );
}

/** Lives as long as the row is open: it begins with what is stored. */
function CauseForm({ cause, disabled, onSave, onDelete }: CauseFormProps) {
  const { t } = useIntl();
  const [draft, setDraft] = useState({ ...cause, description: cause.description ?? '' });
  const input = makeCauseInput(draft);
  return (
    <View style={styles.form}>
      <InputOutlined
        label={t('causes.form.name')}
        value={draft.name}
        onChangeText={(name) => setDraft({ ...draft, name })}
      />
      <View style={styles.types}>
        <AppText weight="bold">{t('causes.form.causeType')}</AppText>
        <CauseTypeChips value={draft.type} onChange={(type) => setDraft({ ...draft, type })} />
      </View>
      <InputOutlined
        multiline
        label={t('causes.form.description')}
        value={draft.description}
        onChangeText={(description) => setDraft({ ...draft, description })}
      />
      <View style={styles.buttons}>
        <FooterButton small disabled={disabled || !input} onPress={() => input && onSave(cause.id, input)}>
          {t('labels.save')}
        </FooterButton>
        <FooterButton
          small
          secondary
          disabled={disabled}
          onPress={() => askToConfirm('deleteCause', () => onDelete(cause.id))}
        >
          {t('labels.delete')}
        </FooterButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  type: { fontSize: 14, color: COLOR_BLACK_60 },
  form: { paddingTop: 8 },
  types: { marginBottom: 24 },
  buttons: { flexDirection: 'row', gap: 16 },
});

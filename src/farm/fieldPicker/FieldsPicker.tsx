import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { SelectedItem } from '@/ui/forms/fields/SelectedItem';
import { InputOutlinedButton } from '@/ui/forms/inputs/InputOutlinedButton';
import { useAppNavigation } from '@/ui/navigation';
import { useFieldsData } from '../fields/data';
import type { Field } from '../fields/types';

type FieldsPickerProps = Pick<ComponentProps<typeof InputOutlinedButton>, 'hint' | 'disabled'> & {
  label: string;
  /** Those chosen. One that is gone from the farm may have no name, and counts all the same. */
  fields: readonly { id: string; name?: string | null }[];
  onChange: (fields: Field[]) => void;
  optional?: boolean;
  /** Offers beside one field only those that grow the same. */
  commonCategoryAndVarietiesOnly?: boolean;
};

/** The fields that a record is about, each with its chip. They are chosen on a screen of their own. */
export function FieldsPicker({
  label,
  fields,
  onChange,
  optional = false,
  commonCategoryAndVarietiesOnly,
  disabled,
  hint,
}: FieldsPickerProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { fieldMap } = useFieldsData();
  const named = fields.filter(({ name }) => name);
  const open = () =>
    navigation.navigate('SelectFieldModal', {
      title: label,
      modal: true,
      commonCategoryAndVarietiesOnly,
      fieldsPreselected: fields.flatMap(({ id }) => fieldMap[id] ?? []),
      actionButton: {
        title: t('labels.save'),
        onPress: (chosen) => {
          onChange(chosen);
          navigation.goBack();
        },
      },
    });
  return (
    <InputOutlinedButton
      label={label}
      hint={hint}
      value={named.map(({ name }) => name).join(', ')}
      warning={!disabled && !optional && fields.length === 0}
      disabled={disabled}
      onPress={open}
      renderContent={() => (
        <View style={styles.chips}>
          {named.map(({ id, name }) => (
            <SelectedItem key={id}>{name}</SelectedItem>
          ))}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' } });

import { StyleSheet, View } from 'react-native';
import { useFieldsData } from '@/farm/fields/data';
import { useIntl } from '@/i18n';
import { SelectedItem } from '@/ui/forms/fields/SelectedItem';
import { InputOutlinedButton } from '@/ui/forms/inputs/InputOutlinedButton';
import { ArrowDropDownIcon } from '@/ui/icons';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_60 } from '@/ui/theme';

type FieldsPickerProps = { fieldIds: readonly string[]; onChange: (fieldIds: string[]) => void };

/** The fields to which the hours are charged */
export function FieldsPicker({ fieldIds, onChange }: FieldsPickerProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { fieldMap } = useFieldsData();
  const fields = fieldIds.flatMap((id) => fieldMap[id] ?? []);
  const unnamed = fieldIds.filter((id) => !fieldMap[id]);
  const title = t('timesheets.submitTimesheet.fieldPicker.title');
  const open = () =>
    navigation.navigate('SelectFieldModal', {
      title,
      multiple: true,
      modal: true,
      fieldsPreselected: fields,
      actionButton: {
        title: t('labels.save'),
        onPress: (chosen) => {
          onChange([...chosen.map(({ id }) => id), ...unnamed]);
          navigation.goBack();
        },
      },
    });
  return (
    <InputOutlinedButton
      label={title}
      hint={fieldIds.length > 1 ? t('timesheets.submitTimesheet.fieldPicker.hint') : undefined}
      value={fields.map(({ name }) => name).join(', ')}
      warning={fieldIds.length === 0}
      onPress={open}
      renderContent={() => (
        <View style={styles.chips}>
          {fields.map(({ id, name }) => (
            <SelectedItem key={id}>{name}</SelectedItem>
          ))}
        </View>
      )}
      append={<ArrowDropDownIcon color={COLOR_BLACK_60} />}
    />
  );
}

const styles = StyleSheet.create({ chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' } });

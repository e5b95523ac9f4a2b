import { useRef, type ReactNode } from 'react';
import { StyleSheet, type ScrollView } from 'react-native';
import { useLocationType } from '@/core/currentFarm';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useSave } from '@/core/graphql/useSave';
import { FieldTypeEnum, LocationTypeEnum } from '@/core/schema/enums';
import { getOutlineArea, type FieldValues, type Outline } from '@/farm/fieldForm';
import { isFieldComplete, leafWallAreaCalculation, type Field, type VarietiesByCategory } from '@/farm/fields';
import { useIntl, type TextKey } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { Divider } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { FieldsWidget } from './FieldsWidget';
import { OptionalDetails } from './OptionalDetails';

type FieldFormProps = {
  title: string;
  subtitle?: string;
  /** The stored field, or the outline of a new one */
  field?: Field;
  outline?: Outline;
  fieldType: FieldTypeEnum;
  varieties: VarietiesByCategory;
  values: FieldValues;
  onChange: (changes: Partial<FieldValues>) => void;
  /** Missing while there is nothing to save */
  onSave?: (key: RecordKey) => Promise<Field>;
  errorKey: TextKey;
  /** Without it, the app goes back to its first screen. */
  onDone?: (field: Field) => void;
  /** Above the crops, and the crops themselves */
  children: ReactNode;
};

/** The form of a field, stored or new: its place, its name, what it is and grows, and more details */
export function FieldForm({
  title,
  subtitle,
  field,
  outline,
  fieldType,
  varieties,
  values,
  onChange,
  onSave,
  errorKey,
  onDone,
  children,
}: FieldFormProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const isSIEXLocation = useLocationType() === LocationTypeEnum.SIEX;
  const { save } = useSave();
  const scroll = useRef<ScrollView>(null);
  const { name, ...details } = values;
  const area = field?.areaSize ?? (outline ? getOutlineArea(outline) : 0);
  const optionalDetails = {
    ...details,
    leafWallArea: leafWallAreaCalculation(details.plantHeight, details.rowDistance, area),
  };

  const leave = (saved: Field) => {
    if (!onDone) return navigation.popToTop();
    navigation.goBack(); // from where `onDone` leads, nobody may come back to a form with old values
    onDone(saved);
  };
  // The registry knows what grows there; the crops of a stored field are changed elsewhere.
  const isComplete = field || isSIEXLocation ? name.trim() !== '' : isFieldComplete({ name, fieldType, varieties });
  return (
    <FormScreen
      title={title}
      subtitle={subtitle}
      action={
        onSave && {
          label: t('labels.save'),
          onPress: isComplete ? () => void save(onSave, errorKey, leave) : undefined,
        }
      }
      scrollRef={scroll}
      contentStyle={styles.content}
    >
      <FieldsWidget field={field} outline={outline} area={area} />
      <InputOutlined
        label={t('fields.meta.name')}
        value={name}
        required
        onChangeText={(text) => onChange({ name: text })}
        containerStyle={null}
      />
      {children}
      {fieldType !== FieldTypeEnum.EcoZone && (
        <>
          <Divider />
          <OptionalDetails
            fieldType={fieldType}
            optionalDetailsValues={optionalDetails}
            setOptionalDetailsValues={onChange}
            scrollTo={(y) => scroll.current?.scrollTo({ y, animated: true })}
            disabledRegistrationNumber={Boolean(outline?.sigPacFieldId || field?.spanishSpec)}
          />
        </>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: 24, paddingTop: 0 } });

import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useLocationType } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { FieldTypeEnum, LocationTypeEnum } from '@/core/schema/enums';
import { getOutlineArea, type FieldFormValues, type Outline } from '@/farm/fieldForm';
import {
  isFieldComplete,
  leafWallAreaCalculation,
  useOptionalDetails,
  type Field,
  type VarietiesByCategory,
} from '@/farm/fields';
import { useIntl, type TextKey } from '@/i18n';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { Divider, SafeScreenContainer } from '@/ui/layout';
import { COLOR_WHITE } from '@/ui/theme';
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
  /** Missing while there is nothing to save */
  onSave?: (values: FieldFormValues) => Promise<Field>;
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
  onSave,
  errorKey,
  onDone,
  children,
}: FieldFormProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const isSIEXLocation = useLocationType() === LocationTypeEnum.SIEX;
  const { saving, save } = useSave();
  const scroll = useRef<ScrollView>(null);
  const [name, setName] = useState(field?.name ?? '');
  const [details, setDetails] = useOptionalDetails(field, outline?.sigPacFieldId);
  const area = field?.areaSize ?? (outline ? getOutlineArea(outline) : 0);
  const optionalDetails = {
    ...details,
    leafWallArea: leafWallAreaCalculation(details.plantHeight, details.rowDistance, area),
  };

  const submit = () => {
    if (!onSave || !navigation.isFocused()) return; // already saved, and sliding away
    void save(async () => {
      const saved = await onSave({ name, fieldType, optionalDetails });
      if (!onDone) return navigation.popToTop();
      navigation.goBack(); // from where `onDone` leads, nobody may come back to a form with old values
      onDone(saved);
    }, errorKey);
  };
  // The registry knows what grows there.
  const isComplete = isSIEXLocation ? name !== '' : isFieldComplete({ name, fieldType, varieties });
  return (
    <SafeScreenContainer top={false} keyboardAware style={styles.screen}>
      <AppHeader
        title={title}
        subtitle={subtitle}
        headerRight={
          <ActionButton disabled={!onSave || !isComplete || saving} onPress={submit}>
            {t('labels.save')}
          </ActionButton>
        }
      />
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <FieldsWidget field={field} outline={outline} area={area} />
        <InputOutlined label={t('fields.meta.name')} value={name} onChangeText={setName} containerStyle={null} />
        {children}
        {fieldType !== FieldTypeEnum.EcoZone && (
          <>
            <Divider />
            <OptionalDetails
              fieldType={fieldType}
              optionalDetailsValues={optionalDetails}
              setOptionalDetailsValues={setDetails}
              scrollTo={(y) => scroll.current?.scrollTo({ y, animated: true })}
              disabledRegistrationNumber={Boolean(outline?.sigPacFieldId || field?.spanishSpec)}
            />
          </>
        )}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  content: { gap: 24, padding: 16, paddingTop: 0 },
});

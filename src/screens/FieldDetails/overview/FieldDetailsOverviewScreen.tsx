import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAreaFormatter, useLocation, useLocationPermissions, useUserData } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { FieldTypeEnum } from '@/core/schema/enums';
import { getFieldCategoriesLocalizedNames, printFieldVarietiesWithPlantDate } from '@/farm/fields/crops';
import { useFieldsData } from '@/farm/fields/data';
import {
  getAvailableOptionalDetailsList,
  getOptionalDetailValues,
  type OptionalDetailKey,
} from '@/farm/fields/editing/optionalDetails';
import { getAverageDistanceUnits } from '@/farm/fields/editing/units';
import type { Field } from '@/farm/fields/types';
import { type TextKey, useIntl } from '@/i18n';
import { groupDigits } from '@/lib/numbers';
import { noop } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { FieldMenu } from '../menu/FieldMenu';
import { DetailEditor } from './DetailEditor';

const LABELS = {
  rootstock: 'fields.meta.rootstock',
  plantSupplier: 'fields.meta.plantSupplier',
  comment: 'labels.comment',
  numberOfPlants: 'fields.meta.totalPlants',
  plantHeight: 'fields.meta.canopyHeight',
  rowDistance: 'fields.meta.rowDistance',
  plantDistance: 'fields.meta.plantDistance',
  leafWallArea: 'fields.meta.leafWallArea',
} as const satisfies Partial<Record<OptionalDetailKey, TextKey>>;

/** Changed together */
const LAYOUT = ['numberOfPlants', 'plantHeight', 'rowDistance', 'plantDistance', 'leafWallArea'] as const;
const OTHERS = ['rootstock', 'plantSupplier', 'comment'] as const;

/** What is shown of the field's layout, each with its unit */
function useLayoutTexts(field: Field) {
  const { t } = useIntl();
  const isImperial = useLocation().isImperialUnitSystem;
  const details = getOptionalDetailValues(field, isImperial);
  const distance = t(`units.${getAverageDistanceUnits(isImperial)}`);
  const units: Record<(typeof LAYOUT)[number], string> = {
    numberOfPlants: '',
    plantHeight: distance,
    rowDistance: distance,
    plantDistance: distance,
    leafWallArea: t('units.squareMeters'),
  };
  return (key: (typeof LAYOUT)[number]) =>
    details[key] ? `${groupDigits(details[key])} ${units[key]}`.trim() : t('fields.meta.fieldLayout.notSpecified');
}

/** All that is recorded about a field itself. Some of it can be changed in its place, one row at a time. */
export function FieldDetailsOverviewScreen({ navigation, route }: ScreenProps<'FieldDetailsOverview'>) {
  const { t } = useIntl();
  const { fieldMap } = useFieldsData();
  const field = fieldMap[route.params.field.id] ?? route.params.field;
  const formatArea = useAreaFormatter();
  const { canEditField } = useLocationPermissions();
  const { isSIEXLocation } = useUserData();
  const writeLayout = useLayoutTexts(field);
  const [edited, setEdited] = useState<string>();
  const { saving, save } = useSave();

  const fieldType = field.fieldType ?? FieldTypeEnum.EcoZone;
  const isEcoZone = field.fieldType === FieldTypeEnum.EcoZone;
  const available = getAvailableOptionalDetailsList(field.fieldType, isSIEXLocation);
  const editable = (id: string, keys: readonly OptionalDetailKey[]) => ({
    editing: edited === id,
    toggleEditing: () => setEdited(edited === id ? undefined : id),
    disabled: saving,
    hideIcon: !canEditField,
    editor: (
      <DetailEditor
        field={field}
        keys={keys}
        saving={saving}
        onSave={(saveField) =>
          save(saveField, 'errors.updateField.message', (saved) => {
            navigation.setParams({ field: saved }); // the farm's list may not be there
            setEdited(undefined);
          })
        }
      />
    ),
  });
  const layout = LAYOUT.filter((key) => available.has(key));
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={field.name} headerRight={<FieldMenu field={field} screenAfterEdit="FieldDetailsOverview" />} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[COLUMN, styles.content]}>
        <Row label={t('fields.meta.name')}>{field.name}</Row>
        <Row label={t('fields.meta.fieldType')}>{t(`fields.meta.types.${fieldType}`)}</Row>
        <Row label={t('fields.meta.fieldId')}>{field.registrationNumber}</Row>
        <Row label={t('fields.meta.size')}>{formatArea(field.areaSize)}</Row>
        <Row label={t('fields.meta.category')}>{getFieldCategoriesLocalizedNames(field).join(', ')}</Row>
        <Row label={t('fields.meta.variety')}>{printFieldVarietiesWithPlantDate(field.varieties)}</Row>
        {fieldType !== FieldTypeEnum.EcoZone && (
          <Row label={t('fields.meta.productionMethod')} {...editable('productionMethod', ['productionMethod'])}>
            {field.productionMethod && t(`fields.meta.productionMethods.${field.productionMethod}`)}
          </Row>
        )}
        {!isEcoZone && (
          <Row
            label={t('fields.meta.fieldLayout.title')}
            {...editable('fieldLayout', layout)}
            hideIcon={!canEditField || layout.length === 0}
          >
            {layout.length > 0 && (
              <View>
                {layout.map((key) => (
                  <AppText key={key} style={styles.text}>
                    {t(LABELS[key])}: <AppText weight="bold">{writeLayout(key)}</AppText>
                  </AppText>
                ))}
              </View>
            )}
          </Row>
        )}
        {OTHERS.filter((key) => available.has(key)).map((key) => (
          <Row key={key} label={t(LABELS[key])} {...editable(key, [key])}>
            {getOptionalDetailValues(field, false)[key]}
          </Row>
        ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}

type RowProps = {
  label: string;
  children: ReactNode;
  editing?: boolean;
  /** Missing for what can't be changed here */
  toggleEditing?: () => void;
  disabled?: boolean;
  hideIcon?: boolean;
  editor?: ReactNode;
};

function Row({ label, children, editing = false, toggleEditing, hideIcon = false, editor, ...rest }: RowProps) {
  return (
    <SettingsItem
      {...rest}
      label={label}
      editing={editing}
      toggleEditing={toggleEditing ?? noop}
      hideIcon={hideIcon || !toggleEditing}
    >
      {editing ? editor : typeof children === 'string' ? <AppText style={styles.text}>{children}</AppText> : children}
    </SettingsItem>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  text: { fontSize: 16, lineHeight: 24 },
});

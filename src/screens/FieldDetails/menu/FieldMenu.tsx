import type { StyleProp, ViewStyle } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { startEdits } from '@/core/graphql/startEdits';
import { useSave } from '@/core/graphql/useSave';
import type { DrawnGeometry } from '@/farm/fieldDrawing';
import { makeGeometryInput } from '@/farm/fieldForm/outline';
import { useChangeField, useDeleteField, useHasHistory } from '@/farm/fields/changes';
import { makeUpdateFieldInput } from '@/farm/fields/editing/inputs';
import { hasHoles } from '@/farm/fields/geometry';
import type { Field } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { pick } from '@/lib/records';
import { askToConfirm } from '@/ui/askToConfirm';
import { calculateDropdownWidth } from '@/ui/forms/dropdown/calculateDropdownWidth';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import type { MenuOption } from '@/ui/forms/dropdown/state';
import { type ScreenProps, useAppNavigation } from '@/ui/navigation';
import { hitSlop } from '@/ui/touch/hitSlop';
import { askWhatChanged } from './askWhatChanged';

const getOutline = (field: Field) => pick(makeUpdateFieldInput(field), ['geometryInput']);

type FieldMenuProps = {
  field: Field;
  /** Where somebody comes back to with the edited field */
  screenAfterEdit?: 'FieldDetails' | 'FieldDetailsOverview';
  style?: StyleProp<ViewStyle>;
};

/** What can be changed about a field as a whole; nothing for those who may change none of it */
export function FieldMenu({ field, screenAfterEdit = 'FieldDetails', style }: FieldMenuProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { canEditField, canEditMapField, canDeleteField } = useLocationPermissions();
  const changeField = useChangeField();
  const deleteField = useDeleteField();
  const hasHistory = useHasHistory();
  const { saving, save } = useSave();

  const comeBack = (edited: Field) => navigation.navigate(screenAfterEdit, { field: edited });
  const editMap = () => {
    const getChanges = startEdits(getOutline(field));
    /** The map waits for it, and keeps what was drawn when it fails. */
    const redraw = async (geometry: DrawnGeometry) => {
      const change = await askWhatChanged(field, geometry, hasHistory);
      const drawn = { geometryInput: makeGeometryInput(geometry) };
      comeBack(
        await changeField(field.id, (latest) => ({
          ...makeUpdateFieldInput(latest),
          ...change,
          ...getChanges(drawn, getOutline(latest)),
        })),
      );
    };
    navigation.navigate('EditFieldPolygon', { field, onGeometrySave: redraw });
  };
  const remove = () =>
    save(
      () => deleteField(field.id),
      'errors.deleteField.message',
      () => {
        const { params } = navigation.getState().routes.at(-1) as Pick<ScreenProps<'FieldDetails'>['route'], 'params'>;
        if (params.field.id === field.id) navigation.popToTop(); // else another field is on the page by now
      },
    );

  const options: MenuOption[] = [];
  if (canEditField)
    options.push({
      label: t('labels.edit'),
      onChoose: () => navigation.navigate('EditField', { field, onDone: comeBack }),
    });
  if (canEditMapField && !hasHoles(field)) options.push({ label: t('fields.editMap.menuText'), onChoose: editMap });
  if (canDeleteField)
    options.push(
      { divider: true },
      { label: t('labels.delete'), style: 'danger', onChoose: () => askToConfirm('deleteField', remove) },
    );
  if (options.length === 0) return null;
  return (
    <DropdownTrigger
      options={options}
      dropdownWidth={calculateDropdownWidth(options)}
      hitSlop={hitSlop(12)}
      skipOptionsUpdate
      disabled={saving} // another field may be in sight by now, and its deletion would be passed over
      style={style}
    />
  );
}

import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { FIELD_FILTER_HEIGHT, FieldFilter, useFieldFilter } from '@/farm/fieldMap';
import { EmptyState, ViewMode, ViewModeButton } from '@/farm/fieldPicker';
import { sortFieldsByName, useFieldsBasedOnRoleQuery, type Field } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { getFieldsRegion } from '@/lib/geometry';
import type { ScreenProps } from '@/ui/navigation';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { COLOR_BLACK_12, COLOR_WHITE } from '@/ui/theme';
import { FieldsList } from './components/FieldsList';
import { FieldsMap } from './components/FieldsMap';
import { getCompatibility, toggleField, type FieldChoice } from './logic';

type SelectFieldProps = ScreenProps<'SelectField'> | ScreenProps<'SelectFieldModal'> | ScreenProps<'SelectFieldStep'>;

/** Lets other flows ask for one or several fields of the farm. */
export function SelectFieldScreen({ navigation, route }: SelectFieldProps) {
  const { t } = useIntl();
  const { title, subtitle, actionButton, fieldsPreselected = [], modal = false, multiple = true } = route.params;
  const { commonCategoryAndVarietiesOnly = false, allowEmptySubmit = false } = route.params;
  const { canCreateField } = useLocationPermissions();
  const { data, fields, error, refetch } = useFieldsBasedOnRoleQuery();
  useKeepFresh(refetch, { atOnce: true }); // a field may have been sprayed meanwhile
  const [selected, setSelected] = useState<readonly Field[]>(fieldsPreselected);
  const toggle = (field: Field) => setSelected((current) => toggleField(current, field, multiple));

  const submit = () => {
    // A second press would go back two screens, or further than one.
    if (navigation.isFocused()) actionButton.onPress([...selected]);
  };
  useEffect(() => {
    if (!multiple && selected.length > 0) submit();
  }, [selected]);

  const addField = () =>
    navigation.navigate('DrawField', {
      onDone: (field) => {
        navigation.popTo(route.name, route.params);
        toggle(field);
      },
    });
  return (
    <SafeScreenContainer top={false} bottom={false} style={styles.screen}>
      <AppHeader
        title={title}
        subtitle={subtitle}
        modal={modal}
        headerRight={
          multiple && (
            <ActionButton disabled={selected.length === 0 && !allowEmptySubmit} onPress={submit}>
              {actionButton.title || t('labels.next')}
            </ActionButton>
          )
        }
      />
      {!data ? (
        <ScreenLoader title={t('fields.loadingText')} error={error} onRetry={refetch} />
      ) : fields.length === 0 ? (
        <EmptyState onAddField={canCreateField ? addField : undefined} />
      ) : (
        <FieldPicker
          fields={fields}
          selected={selected}
          onToggle={toggle}
          isSelectable={getCompatibility(commonCategoryAndVarietiesOnly ? selected : [])}
          onSelectAll={multiple && !commonCategoryAndVarietiesOnly ? setSelected : undefined}
        />
      )}
    </SafeScreenContainer>
  );
}

type FieldPickerProps = FieldChoice & { onSelectAll?: (fields: readonly Field[]) => void };

/** The farm's fields on the map or in a list, under the filter that narrows both */
function FieldPicker({ fields, onSelectAll, ...choice }: FieldPickerProps) {
  const [viewMode, setViewMode] = useState<ViewMode>(ViewMode.Map);
  const { shown, filter } = useFieldFilter(sortFieldsByName(fields));
  const isList = viewMode === ViewMode.List;
  return (
    <View style={styles.body}>
      {isList ? (
        <FieldsList {...choice} fields={shown} />
      ) : (
        <FieldsMap {...choice} fields={shown} initialRegion={getFieldsRegion(shown.length > 0 ? shown : fields)} />
      )}
      <FieldFilter
        {...filter}
        onSelectAll={onSelectAll}
        isAllSelected={shown.length > 0 && shown.length === choice.selected.length}
        style={[styles.filter, isList && styles.filterOfList]}
      />
      <ViewModeButton viewMode={viewMode} onChange={setViewMode} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  body: { flex: 1 },
  filter: { position: 'absolute', top: 0, left: 0, right: 0, minHeight: FIELD_FILTER_HEIGHT },
  filterOfList: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: COLOR_BLACK_12 },
});

import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useIntl } from '@/i18n';
import { getFieldsRegion } from '@/lib/geometry';
import { emptyArr } from '@/lib/values';
import { FootButton } from '@/ui/controls/FootButton';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { tellMissing } from '@/ui/forms/missing';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { RESTING, useScreenRest } from '@/ui/savingScreen';
import { COLOR_BLACK_12, COLOR_WHITE } from '@/ui/theme';
import { FIELD_FILTER_HEIGHT, FieldFilter, useFieldFilter } from '../fieldMap';
import { sortFieldsByName, useFieldsBasedOnRoleQuery } from '../fields';
import type { Field } from '../fields/types';
import { findGone, getCompatibility, isExactly, toggleField, withHidden, type FieldChoice } from './choice';
import { EmptyState } from './EmptyState';
import { FieldsList } from './FieldsList';
import { FieldsMap } from './FieldsMap';
import { ViewMode, ViewModeButton } from './ViewModeButton';

/** The picker never closes itself: the submit action decides where to go. */
export type FieldPickerParams = {
  title?: string;
  subtitle?: string;
  modal?: boolean;
  /** Several fields, unless it says no. A single one is submitted as soon as it is pressed. */
  multiple?: boolean;
  /** Only fields that grow the same go together. */
  commonCategoryAndVarietiesOnly?: boolean;
  allowEmptySubmit?: boolean;
};

type FieldPickerScreenProps = FieldPickerParams &
  Pick<FieldChoice, 'getDisabledReason' | 'isChecking'> & {
    initialFields: readonly Field[];
    /** The fields are those of something new: what somebody has deleted since is left out. A record keeps it. */
    isNew?: boolean;
    /** "Next" when absent */
    actionTitle?: string;
    /** Puts the button under the fields, where the next steps have theirs; the header's right side is free then. */
    actionAtFoot?: boolean;
    onSubmit: (fields: Field[]) => void;
    /** Hears of every change before that. */
    onChange?: (fields: readonly Field[]) => void;
    /** Draws a new field, comes back here and hands it over. */
    drawField: (onDone: (field: Field) => void) => void;
    isInFront: () => boolean;
  };

/** Asks for one or several fields of the farm, on the map or in a list. */
export function FieldPickerScreen({
  title,
  subtitle,
  modal = false,
  multiple = true,
  commonCategoryAndVarietiesOnly = false,
  allowEmptySubmit = false,
  getDisabledReason,
  isChecking = false,
  initialFields,
  isNew = false,
  actionTitle,
  actionAtFoot = false,
  onSubmit,
  onChange,
  drawField,
  isInFront,
}: FieldPickerScreenProps) {
  const { t } = useIntl();
  const { canCreateField } = useLocationPermissions();
  const { data, fields, error, refetch } = useFieldsBasedOnRoleQuery();
  useKeepFresh(refetch, { atOnce: true }); // a field may have been sprayed meanwhile
  const [picked, setSelected] = useState(initialFields);
  const gone = data && isNew ? findGone(initialFields, fields) : emptyArr;
  const isThere = (field: Field) => !gone.includes(field);
  const selected = picked.filter(isThere);
  const toggle = (field: Field) => setSelected((current) => toggleField(current, field, multiple));
  const fits = getCompatibility(commonCategoryAndVarietiesOnly ? selected : []);
  /** Of several, what is selected can always be taken out again. */
  const getGreyReason = (field: Field) =>
    multiple && selected.some(({ id }) => id === field.id)
      ? undefined
      : (getDisabledReason?.(field) ?? (fits(field) ? undefined : t('jobs.selectField.sameVarietyRequired')));

  const isSaving = useScreenRest();
  const submit = () => {
    if (!isInFront()) return; // a second press would go back two screens, or further than one
    const chosen = selected.map((field) => fields.find(({ id }) => id === field.id) ?? field); // as they are by now
    onSubmit(multiple ? withHidden(chosen, initialFields.filter(isThere), fields) : chosen);
  };
  const submitSingle = useEffectEvent(() => {
    if (!multiple && selected.length > 0) submit();
  });
  const report = useEffectEvent(() => onChange?.(selected));
  useEffect(() => {
    report();
    submitSingle();
  }, [picked]);

  const action = {
    busy: isSaving || isChecking,
    greyBecause: tellMissing([selected.length === 0 && !allowEmptySubmit && t('jobs.selectField.editTitle')]),
    onPress: submit,
    children: actionTitle || t('labels.next'),
  };
  return (
    <SafeScreenContainer top={false} bottom={actionAtFoot} style={styles.screen}>
      <AppHeader
        isWide
        title={title}
        subtitle={subtitle}
        modal={modal}
        headerRight={!actionAtFoot && multiple && <ActionButton {...action} />}
      />
      <View {...(isSaving && RESTING)} style={styles.body}>
        {!data ? (
          <ScreenLoader title={t('fields.loadingText')} error={error} onRetry={refetch} />
        ) : fields.length === 0 ? (
          <EmptyState onAddField={canCreateField ? () => drawField(toggle) : undefined} />
        ) : (
          <FieldPicker
            fields={fields}
            selected={selected}
            onToggle={toggle}
            getGreyReason={getGreyReason}
            getDisabledReason={getDisabledReason}
            isChecking={isChecking}
            onSelectAll={multiple && !commonCategoryAndVarietiesOnly ? setSelected : undefined}
          />
        )}
      </View>
      {actionAtFoot && multiple && fields.length > 0 && <FootButton testID="nextButton" {...action} />}
    </SafeScreenContainer>
  );
}

type FieldPickerProps = FieldChoice & { onSelectAll?: (fields: readonly Field[]) => void };

/** The farm's fields on the map or in a list, under the filter that narrows both */
function FieldPicker({ fields, onSelectAll, ...choice }: FieldPickerProps) {
  const [viewMode, setViewMode] = useState<ViewMode>(ViewMode.Map);
  const { shown, filter } = useFieldFilter(sortFieldsByName(fields));
  const isList = viewMode === ViewMode.List;
  const isAllSelected = isExactly(choice.selected, shown);
  /** Before the list has followed a search, nobody sees that its hits are selected. */
  const selectAll = (hits: readonly Field[]) =>
    onSelectAll?.(isAllSelected && isExactly(choice.selected, hits) ? [] : hits);
  return (
    <View style={styles.body}>
      {isList ? (
        <FieldsList {...choice} fields={shown} />
      ) : (
        <FieldsMap {...choice} fields={shown} initialRegion={getFieldsRegion(shown.length > 0 ? shown : fields)} />
      )}
      <FieldFilter
        {...filter}
        onSelectAll={onSelectAll && selectAll}
        isAllSelected={isAllSelected}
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

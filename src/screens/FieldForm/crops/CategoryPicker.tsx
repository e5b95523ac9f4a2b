import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FieldTypeEnum } from '@/core/schema/enums';
import { useFieldMetaStore } from '@/farm/fieldForm';
import { formatCategoryName, isFieldHasInvalidCategories, useAllCategories, type VarietyCategory } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';
import { AppText } from '@/ui/AppText';
import { AutocompletablePicker } from '@/ui/forms/itemList/AutocompletablePicker';
import { makeSearchableList } from '@/ui/forms/itemList/items';
import { AppPicker, type PickerHandle } from '@/ui/forms/pickers/AppPicker';
import { OptionsButton, OptionsFooterBar } from '@/ui/forms/options/OptionsFooter';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { OptionsSearchRow } from '@/ui/forms/options/OptionsSearchRow';

/** What grows on the field: several crops in rows, one anywhere else */
export function CategoryPicker({ disabled }: { disabled?: boolean }) {
  const isMultiple = useFieldMetaStore((form) => form.fieldType === FieldTypeEnum.Rows);
  const selected = useFieldMetaStore((form) => form.categories);
  const setCategories = useFieldMetaStore((form) => form.setCategories);
  const { data: categories } = useAllCategories();
  const Picker = isMultiple ? MultipleCategoryPicker : SingleCategoryPicker;
  return (
    <Picker
      categories={categories}
      selectedCategories={selected}
      updateSelectedCategories={setCategories}
      disabled={disabled}
      warning={selected.length === 0}
      invalid={isFieldHasInvalidCategories(selected)} // nobody has said yet what really grows there
    />
  );
}

type PickerProps = {
  categories: readonly VarietyCategory[];
  selectedCategories: readonly VarietyCategory[];
  updateSelectedCategories: (categories: VarietyCategory[]) => void;
  disabled?: boolean;
  warning: boolean;
  invalid: boolean;
};

const makeList = (categories: readonly VarietyCategory[]) =>
  makeSearchableList(categories.map((category) => ({ key: category.id, value: formatCategoryName(category) })));

function SingleCategoryPicker({ categories, selectedCategories, updateSelectedCategories, ...rest }: PickerProps) {
  const { t } = useIntl();
  return (
    <AutocompletablePicker
      {...rest}
      label={t('fields.meta.category')}
      value={formatCategoryName(selectedCategories[0])}
      data={makeList(categories)}
      forceMatch
      onExit={({ key }) => updateSelectedCategories(categories.filter(({ id }) => id === key))}
      containerStyle={null}
    />
  );
}

function MultipleCategoryPicker({ categories, selectedCategories, updateSelectedCategories, ...rest }: PickerProps) {
  const { t } = useIntl();
  const picker = useRef<PickerHandle>(null);
  const [search, setSearch] = useState('');
  // Ticked but not saved yet; forgotten when the list closes
  const [draft, setDraft] = useState<string[] | null>(null);
  const ids = draft ?? selectedCategories.map(({ id }) => id);
  const picked = ids.flatMap((id) => categories.find((category) => category.id === id) ?? []);
  const label = t('fields.meta.category');
  const close = () => picker.current?.hide();
  return (
    <AppPicker
      ref={picker}
      testID="multipleCategoryPicker"
      label={label}
      multiple
      value={picked[0]?.id}
      multipleValue={ids}
      onMultipleChange={setDraft}
      formatMultipleValues={() => <AppText style={styles.names}>{picked.map(formatCategoryName).join(', ')}</AppText>}
      data={makeList(categories)
        .filter(({ value }) => matchesQuery(value, search))
        .map(({ key, value }) => ({ id: key, value }))}
      emptyText={t('treatments.categoriesPicker.categoriesEmpty')}
      header={
        <>
          <OptionsHeader title={label} />
          <OptionsSearchRow
            autoFocus
            value={search}
            onChangeText={setSearch}
            placeholder={t('treatments.categoriesPicker.categoriesSearch')}
          />
        </>
      }
      customFooter={
        <OptionsFooterBar>
          <OptionsButton secondary onPress={close}>
            {t('labels.close')}
          </OptionsButton>
          <OptionsButton
            onPress={() => {
              updateSelectedCategories(picked);
              close();
            }}
          >
            {t('labels.save')}
          </OptionsButton>
        </OptionsFooterBar>
      }
      onVisibilityChange={() => {
        setSearch('');
        setDraft(null);
      }}
      keyboardAware
      {...rest}
      containerStyle={null}
    />
  );
}

const styles = StyleSheet.create({ names: { flex: 1, marginVertical: 8, fontSize: 16 } });

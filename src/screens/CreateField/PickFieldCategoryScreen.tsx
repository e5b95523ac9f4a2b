import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldTypeEnum } from '@/core/schema/enums';
import { isFieldEntered, useFieldMetaStore } from '@/farm/fieldForm';
import { useAllCategories, useUniqueFieldCategories } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { nonNullable } from '@/lib/values';
import { useKeptState, useKeptSteps } from '@/ui/forms/keptForms';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import type { Selection, SelectItem } from '@/ui/forms/selectList/logic';
import { SelectList } from '@/ui/forms/selectList/SelectList';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { COLOR_WHITE } from '@/ui/theme';
import { makeCategorySections } from './logic';

/** What grows on the new field: several crops in rows, one anywhere else */
export function PickFieldCategoryScreen({ navigation, route }: ScreenProps<'PickFieldCategory'>) {
  const { t } = useIntl();
  const isMultiple = useKeptSteps(useFieldMetaStore, isFieldEntered).fieldType === FieldTypeEnum.Rows;
  const { data: all, loading, error, refetch } = useAllCategories();
  const { categories: grown } = useUniqueFieldCategories();
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useKeptState<SelectItem[]>('chosen', []);
  const selected: Selection = new Map(chosen.map((item) => [item.id, item]));

  const openNext = () => {
    const categories = [...selected.keys()].map((id) => all.find((category) => category.id === id)).filter(nonNullable);
    if (categories.length === 0) return;
    useFieldMetaStore.getState().setCategories(categories);
    navigation.navigate('PickVarieties', route.params);
  };
  const sections = makeCategorySections(grown, all, search).map(({ key, items }) => ({
    title: t(`fields.createField.${key}`),
    items,
  }));
  return (
    <FormScreen
      title={t('fields.createField.fieldCategoriesTitle')}
      action={{
        label: t('labels.next'),
        onPress: openNext,
        missing: [selected.size === 0 && t('fields.meta.category')],
      }}
      hasOwnScroll
    >
      <View style={styles.body}>
        <SelectList
          data={sections}
          selected={selected}
          setSelected={(next) => setChosen([...next.values()])}
          isMultiple={isMultiple}
          onSearch={setSearch}
          searchDebounce={0}
          searchPlaceholder={t('fields.createField.categoriesFilterPlaceholder')}
        />
        {all.length === 0 && (loading || error) && (
          <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} style={styles.cover} />
        )}
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, paddingTop: 8 },
  cover: { position: 'absolute', inset: 0, backgroundColor: COLOR_WHITE },
});

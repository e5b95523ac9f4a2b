import { useState } from 'react';
import { useProducts } from '@/farm/products/data';
import { useIntl } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { FormScreen } from '@/ui/FormScreen';
import type { Selection } from '@/ui/forms/selectList/logic';
import { SelectList } from '@/ui/forms/selectList/SelectList';
import type { ScreenProps } from '@/ui/navigation';

/** Which products an inventory report is about */
export function ReportTreatmentsScreen({ navigation, route }: ScreenProps<'ReportTreatments'>) {
  const { t } = useIntl();
  // All at once: "Select all" then means what is listed.
  const { rows, loading, error, refresh } = useProducts({ filterBy: { hasInventory: true }, limit: 0 });
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState<Selection>(new Map());

  const isAll = rows.length > 0 && rows.every(({ id }) => selected.has(id));
  const openNext = () => {
    const products = isAll ? [] : [...selected.keys()];
    navigation.navigate('ReportSummary', { type: 'PRODUCT_INVENTORY', values: { ...route.params.values, products } });
  };
  const items = rows
    .map(({ id, name }) => ({ id, label: name ?? '' }))
    .filter(({ label }) => matchesQuery(label, search));
  return (
    <FormScreen
      title={t('reports.reportTreatments.title')}
      subtitle={t('reports.reportTreatments.subTitle')}
      action={{ label: t('labels.next'), onPress: openNext }}
      hasOwnScroll
    >
      {rows.length === 0 && (loading || error) ? (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refresh} />
      ) : (
        <SelectList
          data={[{ title: t('products.productPicker.title'), items }]}
          selected={selected}
          setSelected={setSelected}
          onSearch={setSearch}
          searchDebounce={0}
          canSelectAll
        />
      )}
    </FormScreen>
  );
}

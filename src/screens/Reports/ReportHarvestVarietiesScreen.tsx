import { useState } from 'react';
import { useFieldsData } from '@/farm/fields';
import { useHarvestedVarieties } from '@/farm/reports/data';
import { getHarvestedVarieties, toReportFields } from '@/farm/reports/logic';
import { useIntl } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { FormScreen } from '@/ui/FormScreen';
import type { Selection } from '@/ui/forms/selectList/logic';
import { SelectList } from '@/ui/forms/selectList/SelectList';
import type { ScreenProps } from '@/ui/navigation';

/** Which varieties a yield report is about. The fields that they came from are proposed next. */
export function ReportHarvestVarietiesScreen({ navigation, route }: ScreenProps<'ReportHarvestVarieties'>) {
  const { t } = useIntl();
  const name = t('reports.standard.reports.YIELD');
  const { harvests, error, refetch } = useHarvestedVarieties();
  const { fieldIds, fieldMap } = useFieldsData();
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState<Selection>(new Map());
  const harvested = getHarvestedVarieties(harvests ?? [], fieldIds);

  const openNext = () => {
    const varieties = [...selected.keys()];
    const origins = new Set(varieties.flatMap((variety) => [...(harvested.get(variety) ?? [])]));
    navigation.navigate('SelectField', {
      multiple: true,
      title: t('reports.createReport.selectField.title'),
      subtitle: name,
      fieldsPreselected: [...origins].flatMap((id) => fieldMap[id] ?? []),
      actionButton: {
        title: t('labels.next'),
        onPress: (chosen) => {
          const fields = toReportFields(chosen, fieldIds);
          navigation.navigate('ReportHarvestQuality', { values: { ...route.params.values, varieties, fields } });
        },
      },
    });
  };
  const found = [...harvested.keys()].filter((variety) => matchesQuery(variety, search));
  const items = found.map((variety) => ({ id: variety, label: variety }));
  return (
    <FormScreen
      title={t('reports.reportHarvestVarieties.title')}
      subtitle={name}
      action={{ label: t('labels.next'), onPress: openNext }}
      hasOwnScroll
    >
      {harvests ? (
        <SelectList
          data={[{ title: t('labels.varieties'), items }]}
          selected={selected}
          setSelected={setSelected}
          onSearch={setSearch}
          searchDebounce={0}
          searchPlaceholder={t('fields.createField.categoriesFilterPlaceholder')}
        />
      ) : (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
      )}
    </FormScreen>
  );
}

import type * as Api from '@/core/graphql/api';
import { CauseTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { TextFilter } from '@/ui/forms/search/TextFilter';

type CauseFiltersProps = {
  type: Api.CauseFilterInput['type'];
  setType: (type: CauseTypeEnum | undefined) => void;
  setName: (name: string) => void;
};

export function CauseFilters({ type, setType, setName }: CauseFiltersProps) {
  const { t } = useIntl();
  const types = Object.values(CauseTypeEnum).map((id) => ({ id: id as string, value: t(`causes.type.${id}`) }));
  return (
    <FilterBar>
      <FilterPicker
        title={t('filters.causeType.label')}
        placeholder={t('filters.causeType.placeholder')}
        data={[{ id: '', value: t('filters.causeType.allTypes') }, ...types]}
        value={type}
        onChange={(id) => setType(id as CauseTypeEnum | undefined)}
      />
      <TextFilter placeholder={t('filters.causeName.searchPlaceholder')} onChange={setName} />
    </FilterBar>
  );
}

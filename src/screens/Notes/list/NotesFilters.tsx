import { useCauses } from '@/farm/causes/data';
import { useFieldsData } from '@/farm/fields/data';
import { useMemberOptions } from '@/farm/members/useMemberOptions';
import type { NotesFilterValues } from '@/farm/notes/data';
import { useLabels } from '@/farm/notes/labels/data';
import { compareNames, useIntl } from '@/i18n';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { TextFilter } from '@/ui/forms/search/TextFilter';

type NotesFiltersProps = {
  values: NotesFilterValues;
  onChange: (change: Partial<NotesFilterValues>) => void;
};

/** The chips that narrow down the list of notes */
export function NotesFilters({ values, onChange }: NotesFiltersProps) {
  const { t } = useIntl();
  const { fields } = useFieldsData();
  const { labels = [] } = useLabels();
  const causes = useCauses();
  const byName = [...fields].sort((a, b) => compareNames(a.name, b.name));
  return (
    <FilterBar>
      <ChoiceFilter
        placeholder="notes.fieldFilter.placeholder"
        all="notes.fieldFilter.allFields"
        options={byName.map(({ id, name }) => ({ id, value: name }))}
        value={values.fieldId}
        onChange={(fieldId) => onChange({ fieldId })}
      />
      {(labels.length > 0 || values.label) && (
        <ChoiceFilter
          placeholder="notes.labelFilter.placeholder"
          all="notes.labelFilter.allLabels"
          options={labels.map(({ name }) => ({ id: name, value: name }))}
          value={values.label}
          onChange={(label) => onChange({ label })}
        />
      )}
      <FilterPicker
        title={t('filters.member.placeholder')}
        placeholder={t('filters.member.placeholder')}
        data={useMemberOptions()}
        multiple
        multipleValue={values.authorIds}
        onMultipleChange={(authorIds) => onChange({ authorIds })}
      />
      <FilterPicker
        title={t('filters.causes.placeholder')}
        placeholder={t('filters.causes.placeholder')}
        data={causes.rows.map(({ id, name }) => ({ id, value: name }))}
        hasNextPage={causes.hasMore}
        loadMore={causes.loadMore}
        multiple
        multipleValue={values.causeIds}
        onMultipleChange={(causeIds) => onChange({ causeIds })}
      />
      <TextFilter onChange={(query) => onChange({ query })} />
    </FilterBar>
  );
}

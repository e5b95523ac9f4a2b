import { useState } from 'react';
import type { Field } from '../fields/types';
import { filterFields } from './filter';

/** The fields that are left, and what `FieldFilter` needs to narrow them down */
export function useFieldFilter(fields: readonly Field[]) {
  const [searchText, setSearchText] = useState('');
  const [categoryIds, setCategoryIds] = useState<string[]>([]);
  const shown = filterFields(fields, { searchText, categoryIds });
  return { shown, filter: { fields, shown, categoryIds, setCategoryIds, setSearchText } };
}

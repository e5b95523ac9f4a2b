import { useEffect } from 'react';
import type * as Api from '@/core/graphql/api';
import { noop } from '@/lib/values';
import { useReadField } from './changes';
import { useFieldsData } from './data';
import type { Field } from './types';

/**
 * The fields that records name, by id. Where a record says otherwise than the farm's list, a colleague has changed its field
 * since, and that one is read again. One that the list lacks was drawn since: then all are.
 */
export function useNamedFields(
  named: readonly (Api.NamedFieldFragment | null | undefined)[],
): Record<string, Field | undefined> {
  const { fieldMap, loaded, refetch } = useFieldsData();
  const readField = useReadField();
  const isHeld = ({ id, name, areaSize }: Api.NamedFieldFragment) =>
    fieldMap[id]?.name === name && fieldMap[id].areaSize === areaSize;
  useEffect(() => {
    if (!loaded) return;
    const ids = new Set(named.flatMap((field) => (!field || isHeld(field) ? [] : field.id)));
    if ([...ids].some((id) => !fieldMap[id])) void refetch();
    else ids.forEach((id) => void readField(id).catch(noop));
  }, [loaded, JSON.stringify(named)]);
  return fieldMap;
}

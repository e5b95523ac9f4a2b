import type * as Api from '@/core/graphql/api';
import type { CauseTypeEnum } from '@/core/schema/enums';

/** A cause as it is being written */
export type CauseDraft = { name: string; type: CauseTypeEnum | null; description: string };

export const EMPTY_CAUSE: CauseDraft = { name: '', type: null, description: '' };

export const SHORTEST_NAME = 3;

export function makeCauseInput({ name, type, description }: CauseDraft): Api.CauseInput | null {
  const input = { name: name.trim(), description: description.trim() };
  return input.name.length >= SHORTEST_NAME && type ? { ...input, type } : null;
}

import type * as Api from '@/core/graphql/api';
import type { CauseTypeEnum } from '@/core/schema/enums';
import { isComplete } from '@/ui/forms/record/form';

/** A cause as it is being written */
export type CauseDraft = { name: string; type: CauseTypeEnum | null; description: string };

export const EMPTY_CAUSE: CauseDraft = { name: '', type: null, description: '' };

const SHORTEST_NAME = 3;

export const findMissing = ({ name, type }: CauseDraft) => ({ name: name.trim().length < SHORTEST_NAME, type: !type });

export function makeCauseInput(draft: CauseDraft): Api.CauseInput | null {
  const { name, type, description } = draft;
  return isComplete(findMissing(draft)) ? { name: name.trim(), type: type!, description: description.trim() } : null;
}

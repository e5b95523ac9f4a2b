import type * as Api from '@/core/graphql/api';
import { SafetyChecklistItemTypeEnum } from '@/core/schema/enums';

type Checklist = Api.JobFragment['safetyChecklist'];

const ITEMS = Object.values(SafetyChecklistItemTypeEnum);

/** All or nothing: a checklist is never sent in part. */
export const AGREE_SAFETY_INPUT: Api.SafetyChecklistItemInput[] = ITEMS.map((name) => ({ name, checked: true }));

export const getIsAllSafetyCheckListChecked = (checklist: Checklist | undefined): boolean =>
  ITEMS.every((item) => checklist?.some(({ name, checked }) => name === item && checked));

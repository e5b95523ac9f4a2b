import type { Cause } from '@/farm/causes/data';
import type { FieldNote } from '@/farm/notes/data';
import type { Field } from '@/farm/fields';
import type { Point } from '@/lib/geometry';
import type * as Api from '@/core/graphql/api';

export type CreateNoteParams = {
  /** Notes whose field was deleted have none. */
  field?: Field;
  /** The note to change. Without it there is a new one. */
  note?: FieldNote;
  /** Follows a save, in place of going back. */
  onDone?: () => void;
  /** A further count at a place: what it is about stays as it is. */
  preselectedPoint?: Point | null;
  preselectedCauses?: readonly Cause[] | null;
  preselectedCategory?: Api.FieldNoteCategoryEnum | null;
};

export type FieldNoteDetailsParams = {
  note: FieldNote;
  field?: Field;
  /** To the newest comment */
  scrollToBottom?: boolean;
};

export type MonitoringNoteParams = {
  /** All counts at one place, at least one */
  notes: readonly FieldNote[];
  field?: Field;
  onExit?: () => void;
};

export type PickLabelsParams = {
  selected: readonly string[];
  /** Offered as well, although the list may have lost them */
  extra?: readonly string[] | null;
  onChange: (names: string[]) => void;
};

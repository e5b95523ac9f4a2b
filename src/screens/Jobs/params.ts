import type { JobNote } from '@/farm/jobs/comments/data';

export type JobNotesParams = {
  job: { id: string };
  /** Opens the keyboard for a new comment. */
  autoFocus?: boolean;
  /** A comment to change */
  editedNote?: JobNote;
};

import { useState } from 'react';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { sendOrDiscardPoints, useTrackRecorder } from '@/core/tracking';
import { useCountActiveJobs } from '@/farm/jobRun/activeJobs';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { useAddJobNote } from '@/farm/jobs/comments/data';
import type { Job } from '@/farm/jobs/data';
import { useAppNavigation } from '@/ui/navigation';
import { useModalControls } from '@/ui/overlays/useModalControls';

/** The comment that goes with the end of a job. Once it is stored, a further try to finish doesn't store it again. */
function useLastComment(jobId: string) {
  const addNote = useAddJobNote();
  const handleError = useApiErrorHandler();
  const [comment, setComment] = useState({ text: '', key: newRecordKey() });
  /** False when it could not be sent, which the driver was told. */
  const store = async (): Promise<boolean> => {
    const note = comment.text.trim();
    if (!note) return true;
    try {
      await addNote({ jobId, input: { note } }, comment.key);
      setComment({ text: '', key: newRecordKey() });
      return true;
    } catch (error) {
      handleError(error, 'errors.addJobNote.message');
      return false;
    }
  };
  return { text: comment.text, change: (text: string) => setComment({ ...comment, text }), store };
}

/** The end of a job: no other work is left on a field to be sown, the server has the track, and the driver has said all. */
export function useFinishRun(job: Job) {
  const navigation = useAppNavigation();
  const recorder = useTrackRecorder();
  const countActiveJobs = useCountActiveJobs(job);
  const [activeJobsCount, setActiveJobsCount] = useState(0);
  const comment = useLastComment(job.id);
  const dialog = useModalControls();
  const checking = useSave();
  const finishing = useSave();

  return {
    isFinishing: checking.saving || finishing.saving,
    dialog,
    comment,
    activeJobsCount,
    forgetActiveJobs: () => setActiveJobsCount(0),
    ask: () =>
      void checking.save(countActiveJobs, 'errors.fetchActiveJobs.message', async (count) => {
        setActiveJobsCount(count);
        if (count === 0 && (await sendOrDiscardPoints(recorder))) dialog.open();
      }),
    finish() {
      const finish = async () => {
        if (!(await comment.store())) return false; // the dialog stays, with the text
        dialog.close();
        let isDone = false;
        const { finishJobRun, clearCurrentJobData } = useJobTrackingStore.getState();
        await finishJobRun(() => {
          isDone = true;
          clearCurrentJobData();
        });
        return isDone; // its failure was told
      };
      void finishing.save(
        finish,
        'errors.completeJob.message',
        (isDone) => isDone && navigation.navigate('Jobs', { filters: {} }),
      );
    },
  };
}

import { useEffect, useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import type { JobNote } from '@/farm/jobs/comments/data';
import { useNotificationControls, useUnseenJobNotes } from '@/notifications';

/** A comment has been read once the thread has stood still for so long. */
const MS_TO_READ = 1000;

type Report = { viewableItems: { item: JobNote }[] };

export function useViewedJobNotesControl() {
  const farmId = useLocation().id;
  const unseenIds = useUnseenJobNotes(farmId);
  const { markJobNotesAsSeen } = useNotificationControls();
  const [visibleIds, setVisibleIds] = useState<string[]>([]);
  // A list refuses another function than the first one.
  const [handleViewedNotes] = useState(
    () =>
      ({ viewableItems }: Report) =>
        setVisibleIds(viewableItems.map(({ item }) => item.id)),
  );
  useEffect(() => {
    if (visibleIds.length === 0) return;
    const timer = setTimeout(() => markJobNotesAsSeen(farmId, visibleIds), MS_TO_READ);
    return () => clearTimeout(timer);
  }, [farmId, visibleIds, markJobNotesAsSeen]);
  return { handleViewedNotes, isNotViewedNote: (noteId: string) => unseenIds.includes(noteId) };
}

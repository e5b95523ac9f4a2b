import { useEffect, useState } from 'react';
import type { ViewToken } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import type { NotificationControls } from './controls';

/** A row has been read once the list has stood still for so long. */
export const MS_TO_READ = 1000;

type Report = { viewableItems: ViewToken[] };

/** Marks as seen what stands on screen: `onViewableItemsChanged={useViewedRows(markJobNotesAsSeen)}` */
export function useViewedRows(mark: NotificationControls['markJobNotesAsSeen']) {
  const farmId = useLocation().id;
  const [visibleIds, setVisibleIds] = useState<string[]>([]);
  // A list refuses another function than the first one.
  const [handleViewed] = useState(
    () =>
      ({ viewableItems }: Report) =>
        setVisibleIds(viewableItems.map(({ item }) => item.id)),
  );
  useEffect(() => {
    if (visibleIds.length === 0) return;
    const timer = setTimeout(() => mark(farmId, visibleIds), MS_TO_READ);
    return () => clearTimeout(timer);
  }, [farmId, visibleIds, mark]);
  return handleViewed;
}

import { useEffect, useState } from 'react';
import { dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { onAppStateChange } from '@/platform/appState';

const getToday = () => dayToApiFormat(getNow());

/** The day, read anew when the app comes to the front: a step may have been left open overnight. */
export function useToday(): string {
  const [today, setToday] = useState(getToday);
  useEffect(() => onAppStateChange(() => setToday(getToday())), []);
  return today;
}

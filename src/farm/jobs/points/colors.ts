import { COLOR_GREEN } from '@/ui/theme';

/** Places of a job on the map and in lists */
const JOB_POINT_COLOR_ACTIVE = '#bf2b2b';
const JOB_POINT_COLOR_COMPLETED = COLOR_GREEN;

export const getPointColor = ({ completed }: { completed: boolean }): string =>
  completed ? JOB_POINT_COLOR_COMPLETED : JOB_POINT_COLOR_ACTIVE;

import { readMoment } from '../../days';
import type { JobWeather } from '../../schema/types';
import type { Store } from '../../store/store';
import { weatherOf } from '../weather/climate';
import { fieldsOfJob } from './fields';
import type { JobRecord } from './records';

export function weatherAt(store: Store, job: JobRecord, moment: string): JobWeather | null {
  const place = fieldsOfJob(store, job)[0]?.geometry[0]?.[0];
  return place ? weatherOf(place, readMoment(moment)) : null;
}

import { jobChanges } from './changes';
import { jobComments } from './comments';
import { jobConsumption } from './consumption';
import { customJobTypes } from './customTypes';
import { irrigationRuns } from './irrigationRuns';
import { jobs } from './jobs';
import { jobPhotos } from './photos';
import { jobPoints } from './points';
import { jobReviews } from './reviews';
import { jobRuns } from './runs';
import { tracks } from './tracks';

export const jobFeatures = [
  customJobTypes,
  irrigationRuns,
  jobChanges,
  jobComments,
  jobConsumption,
  jobPhotos,
  jobPoints,
  jobReviews,
  jobRuns,
  jobs,
  tracks,
];

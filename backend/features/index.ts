import { accounts } from './accounts';
import { boxes } from './boxes';
import { catalogue } from './catalogue';
import { categories } from './categories';
import { causes } from './causes';
import { customJobTypes } from './customJobTypes';
import { equipment } from './equipment';
import { farms } from './farms';
import { fields } from './fields';
import { files } from './files';
import { growthStages } from './growthStages';
import { harvests } from './harvests';
import { jobChanges } from './jobChanges';
import { jobComments } from './jobComments';
import { jobConsumption } from './jobConsumption';
import { jobPhotos } from './jobPhotos';
import { jobPoints } from './jobPoints';
import { jobReviews } from './jobReviews';
import { jobRuns } from './jobRuns';
import { jobs } from './jobs';
import { labelAlerts } from './labelAlerts';
import { libraries } from './libraries';
import { justifications } from './justifications';
import { members } from './members';
import { notes } from './notes';
import { notifications } from './notifications';
import { products } from './products';
import { timesheets } from './timesheets';
import { tracks } from './tracks';
import { upcoming } from './upcoming';
import { weather } from './weather';

export const features = [
  upcoming,
  accounts,
  boxes,
  catalogue,
  categories,
  causes,
  customJobTypes,
  equipment,
  farms,
  fields,
  files,
  growthStages,
  harvests,
  jobChanges,
  jobComments,
  jobConsumption,
  jobPhotos,
  jobPoints,
  jobReviews,
  jobRuns,
  jobs,
  labelAlerts,
  libraries,
  justifications,
  members,
  notes,
  notifications,
  products,
  timesheets,
  tracks,
  weather,
];

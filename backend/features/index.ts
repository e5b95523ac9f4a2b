import { accounts } from './accounts';
import { categories } from './categories';
import { causes } from './causes';
import { equipment } from './equipment';
import { farms } from './farms';
import { fields } from './fields';
import { files } from './files';
import { harvests } from './harvests';
import { jobs } from './jobs';
import { members } from './members';
import { notes } from './notes';
import { notifications } from './notifications';
import { timesheets } from './timesheets';
import { upcoming } from './upcoming';
import { weather } from './weather';

export const features = [
  upcoming,
  accounts,
  categories,
  causes,
  equipment,
  farms,
  fields,
  files,
  harvests,
  jobs,
  members,
  notes,
  notifications,
  timesheets,
  weather,
];

import { accounts } from './accounts';
import { boxes } from './boxes';
import { catalogue } from './catalogue';
import { categories } from './categories';
import { causes } from './causes';
import { equipment } from './equipment';
import { farms } from './farms';
import { fields } from './fields';
import { files } from './files';
import { growthStages } from './growthStages';
import { harvests } from './harvests';
import { jobFeatures } from './jobs';
import { justifications } from './justifications';
import { labelAlerts } from './labelAlerts';
import { libraries } from './libraries';
import { members } from './members';
import { notes } from './notes';
import { notifications } from './notifications';
import { products } from './products';
import { timesheets } from './timesheets';
import { upcoming } from './upcoming';
import { weather } from './weather';

export const features = [
  upcoming,
  accounts,
  boxes,
  catalogue,
  categories,
  causes,
  equipment,
  farms,
  fields,
  files,
  growthStages,
  harvests,
  ...jobFeatures,
  justifications,
  labelAlerts,
  libraries,
  members,
  notes,
  notifications,
  products,
  timesheets,
  weather,
];

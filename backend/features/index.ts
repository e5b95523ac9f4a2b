import { causes } from './causes';
import { compliance } from './compliance';
import { economics } from './economics';
import { equipment } from './equipment';
import { farms } from './farms';
import { categories } from './fields/categories';
import { fieldChanges } from './fields/changes';
import { fields } from './fields/fields';
import { growthStages } from './fields/growthStages';
import { files } from './files';
import { boxes } from './harvests/boxes';
import { harvestChanges } from './harvests/changes';
import { harvests } from './harvests/harvests';
import { timeSettings } from './hours/settings';
import { teams } from './hours/teams';
import { timesheets } from './hours/timesheets';
import { irrigation } from './irrigation/zones';
import { jobFeatures } from './jobs';
import { justifications } from './justifications';
import { labelAlerts } from './labelAlerts';
import { leaving } from './leaving';
import { advice } from './notes/advice';
import { labels } from './notes/labels';
import { notes } from './notes/notes';
import { notifications } from './notifications';
import { accounts } from './people/accounts';
import { members } from './people/members';
import { catalogue } from './products/catalogue';
import { libraries } from './products/libraries';
import { products } from './products/products';
import { companies } from './registries/companies';
import { recordBook } from './registries/recordBook';
import { spain } from './registries/spain';
import { switzerland } from './registries/switzerland';
import { reports } from './reports/reports';
import { stock } from './stock/stock';
import { storage } from './stock/storage';
import { weather } from './weather/weather';
import { customers } from './sales/customers';
import { sales } from './sales/sales';

export const features = [
  accounts,
  boxes,
  catalogue,
  categories,
  causes,
  compliance,
  customers,
  economics,
  equipment,
  farms,
  fieldChanges,
  fields,
  files,
  growthStages,
  harvestChanges,
  harvests,
  irrigation,
  ...jobFeatures,
  justifications,
  labelAlerts,
  leaving,
  libraries,
  members,
  advice,
  labels,
  notes,
  notifications,
  products,
  reports,
  sales,
  companies,
  recordBook,
  spain,
  switzerland,
  stock,
  teams,
  storage,
  timeSettings,
  timesheets,
  weather,
];

import { labels } from './labels';
import { equipmentUnitsFullName } from './equipmentUnitsFullName';
import { equipmentUnitsShort } from './equipmentUnitsShort';
import { units } from './units';
import { apiConstants } from './apiConstants';
import { prompts } from './prompts';
import { apiErrors } from './apiErrors';
import { errors } from './errors';
import { countables } from './countables';
import { filters } from './filters';
import { pickers } from './pickers';
import { onboarding } from './onboarding';
import { notes } from './notes';
import { jobs } from './jobs';
import { causes } from './causes';
import { weather } from './weather';
import { fields } from './fields';
import { plantMilestone } from './plantMilestone';
import { harvest } from './harvest';
import { statsCard } from './statsCard';
import { profile } from './profile';
import { tracking } from './tracking';
import { products } from './products';
import { location } from './location';
import { farmLabels } from './farmLabels';
import { customJobTypes } from './customJobTypes';
import { notificationCenter } from './notificationCenter';
import { createModal } from './createModal';
import { attachments } from './attachments';
import { prePrompts } from './prePrompts';
import { timesheets } from './timesheets';
import { sales } from './sales';
import { customers } from './customers';
import { inventory } from './inventory';
import { productInventory } from './productInventory';
import { inventoryMovement } from './inventoryMovement';
import { teamsSettings } from './teamsSettings';
import { teamSettings } from './teamSettings';
import { timeSettings } from './timeSettings';
import { weatherStation } from './weatherStation';
import { treatments } from './treatments';
import { reports } from './reports';
import { emailVerification } from './emailVerification';
import { irrigation } from './irrigation';
import { valve } from './valve';
import { spain } from './spain';
import { switzerland } from './switzerland';
import { dataSharing } from './dataSharing';
import { partnership } from './partnership';

/**
 * The base of all dictionaries: each has these names in this order, with the same {{placeholders}} and marks, and a test
 * compares them. The key of a text joins the names with points. `../deviations.ts` says where a language differs.
 */
export const english = {
  labels,
  equipmentUnitsFullName,
  equipmentUnitsShort,
  units,
  apiConstants,
  prompts,
  apiErrors,
  errors,
  countables,
  filters,
  pickers,
  onboarding,
  notes,
  jobs,
  causes,
  weather,
  fields,
  plantMilestone,
  harvest,
  statsCard,
  profile,
  tracking,
  products,
  location,
  farmLabels,
  customJobTypes,
  notificationCenter,
  createModal,
  attachments,
  prePrompts,
  timesheets,
  sales,
  customers,
  inventory,
  productInventory,
  inventoryMovement,
  teamsSettings,
  teamSettings,
  timeSettings,
  weatherStation,
  treatments,
  reports,
  emailVerification,
  irrigation,
  valve,
  spain,
  switzerland,
  dataSharing,
  partnership,
  schema: 'schema',
};

/*
 * Stores one fixed list of pests, diseases, weeds and other causes for the owner it is given, a
 * farm or an account. `addCauses` goes through the rows in order and adds one record for each. It
 * does not look for causes that are there already, so it should run once for an owner.
 */
import { CAUSES } from '../features/causes';
import type { CauseTypeEnum } from '../schema/types';
import type { Store } from '../store/store';

/** What growers write down by themselves, with their own names for it. */
const OWN_CAUSES: [type: CauseTypeEnum, name: string, description?: string][] = [
  ['PEST', 'Aphids', 'Check the undersides of young leaves'],
  ['PEST', 'Codling moth', 'More than 5 moths a trap and week'],
  ['PEST', 'Apple fruit moth'],
  ['PEST', 'Apple sawfly'],
  ['PEST', 'Spider mites', 'Worst in the tunnels'],
  ['PEST', 'Raspberry beetle'],
  ['PEST', 'Strawberry blossom weevil'],
  ['PEST', 'Tarnished plant bug'],
  ['PEST', 'Spotted wing drosophila'],
  ['PEST', 'Cabbage root fly'],
  ['DISEASE', 'Apple scab', 'After 9 hours of wet leaves at 15 °C'],
  ['DISEASE', 'Powdery mildew'],
  ['DISEASE', 'Grey mould', 'From the first open flowers on'],
  ['DISEASE', 'Fruit tree canker'],
  ['DISEASE', 'Potato blight'],
  ['DISEASE', 'Net blotch'],
  ['WEEDS', 'Couch grass'],
  ['WEEDS', 'Creeping thistle'],
  ['WEEDS', 'Fat hen'],
  ['WEEDS', 'Annual meadow grass'],
  ['THINNING', 'Flower thinning'],
  ['THINNING', 'Fruit thinning', 'Fruits of 8 to 12 mm'],
  ['NUTRITION', 'Calcium for firm fruit'],
  ['NUTRITION', 'Magnesium shortage'],
  ['OTHER', 'Lodging'],
];

/** The own causes of a farm, or of an advisor. */
export function addCauses(store: Store, owner: { farmId: string } | { accountId: string }): void {
  // Rows without a third entry, such as 'Apple sawfly', get an empty description instead of an
  // undefined one. Spreading the owner puts either `farmId` or `accountId` on the record.
  for (const [type, name, description = ''] of OWN_CAUSES) store.add(CAUSES, { ...owner, type, name, description });
}

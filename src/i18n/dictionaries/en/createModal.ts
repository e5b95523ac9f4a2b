/**
 * Titles and explanations for the things that can be added or created. `sale` and
 * `productInventory` have a title only, so code that goes through the entries can't count on a
 * `description`.
 */
export const createModal = {
  sectionLabel: 'Add or create',
  job: {
    title: 'Create job',
    description: 'Plan and log jobs for your team',
  },
  note: {
    title: 'Create note',
    description: 'Capture anything of interest in your fields',
  },
  harvest: {
    title: 'Add harvest',
    description: 'Record a new harvest from any of your fields',
  },
  field: {
    title: 'Add field',
    description: 'Expand your farm with a new field',
  },
  sale: {
    title: 'Add sale',
  },
  productInventory: {
    title: 'Add inventory movement',
  },
};

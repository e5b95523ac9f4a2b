/**
 * Texts for the list of custom job types and the form that adds one. `emptyText` quotes a button
 * through its placeholder: filled with `createButtonLabel` it says to tap the "Add new" button,
 * and the two can't drift apart.
 */
export const customJobTypes = {
  title: 'Custom job types',
  loadingText: 'Loading job types...',
  createButtonLabel: 'Add new',
  emptyText: 'Please tap the "{{buttonLabel}}" button to add a custom job type.',
  enterpriseLabel: 'Company',
  createModal: {
    title: 'New job type',
  },
  form: {
    name: 'Name',
    hint: 'You can manage job types in farm settings',
    description: 'Description',
    gpsToggle: 'Record GPS coordinates',
  },
};

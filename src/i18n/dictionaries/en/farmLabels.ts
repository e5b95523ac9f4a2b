/**
 * Texts for choosing a farm label or typing a new one, with a message for a name that is already
 * in use.
 */
export const farmLabels = {
  title: 'Labels',
  addNewLabel: 'Add a new label',
  duplicateName: 'Name has already been taken',
  enterLabel: 'Enter label',
  loadingText: 'Loading labels...',
  emptyText: 'Start typing to create a new label.',
};

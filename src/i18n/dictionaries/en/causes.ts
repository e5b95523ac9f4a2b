/**
 * Texts for listing, searching and creating the causes of a spray application. The names under
 * `type` are in capitals, unlike the rest, and are part of the key: `causes.type.PEST` gives
 * "Pest". Only the text on the right is translated; a renamed key would be reported as missing in
 * the other dictionaries.
 */
export const causes = {
  title: 'Causes',
  helper:
    'Add the reason for the spray application. Typical examples are pests (e.g. aphids, fruit flies) and diseases (e.g. canker, powdery mildew, rust).',
  enterCauses: 'Enter causes',
  loadingText: 'Loading causes...',
  addNewCause: 'Add a new cause',
  emptyText: 'Start typing to create a new cause.',
  duplicateName: 'Name has already been taken',
  causesPicker: {
    searchPlaceholder: 'Causes search',
  },
  noCausesFound: 'No causes found',
  type: {
    WEEDS: 'Weeds',
    DISEASE: 'Disease',
    PEST: 'Pest',
    THINNING: 'Thinning',
    NUTRITION: 'Nutrition',
    OTHER: 'Other',
  },
  form: {
    causeType: 'Cause type',
    name: 'Name',
    description: 'Description',
    details: 'Details',
    optional: 'Optional',
    addPhotos: 'Add photos',
  },
  createCause: {
    title: 'New cause',
  },
};

export const irrigation = {
  title: 'Title',
  zone: 'Zone',
  irrigationArea: 'Irrigated area',
  list: {
    title: 'Title',
  },
  zoneBoundary: 'Zone boundary',
  systemType: 'System type',
  zoneName: 'Zone name',
  emptyState: 'Please tap the "{{buttonLabel}}" button to add your first irrigation zone',
  system: {
    createFirstTitle: 'Create first title',
    systemTitle: 'System title',
    editTitle: 'Edit title',
    type: {
      DRIP: 'Drip',
      BOOM: 'Boom',
      PIVOT: 'Pivot',
      SPRINKLER: 'Sprinkler',
      REEL: 'Reel',
    },
  },
  field: {
    covered: 'Covered',
  },
  waterSource: 'Water source',
  loadingZones: 'Loading irrigation zones...',
};

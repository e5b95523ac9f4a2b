/**
 * Texts for irrigation zones, from the empty list to the details of a zone. The kinds of system
 * are keyed in capitals under `system.type`, so `irrigation.system.type.DRIP` gives "Drip",
 * whereas `systemType` is only the label beside it. `emptyState` needs the wording of the button
 * as {{buttonLabel}}.
 */
export const irrigation = {
  title: 'Irrigation',
  zone: 'Irrigation zone',
  irrigationArea: 'Irrigated area',
  list: {
    title: 'Irrigation zones',
  },
  zoneBoundary: 'Zone boundary',
  systemType: 'System type',
  zoneName: 'Zone name',
  emptyState: 'Please tap the "{{buttonLabel}}" button to add your first irrigation zone',
  system: {
    createFirstTitle: 'Create first zone',
    systemTitle: 'Type',
    editTitle: 'Edit type',
    type: {
      DRIP: 'Drip',
      BOOM: 'Boom',
      PIVOT: 'Pivot',
      SPRINKLER: 'Sprinkler',
      REEL: 'Reel',
    },
  },
  field: {
    covered: 'Covered fields',
  },
  waterSource: 'Water source',
  loadingZones: 'Loading irrigation zones...',
};

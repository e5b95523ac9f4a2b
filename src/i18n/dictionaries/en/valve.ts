export const valve = {
  header: {
    title: 'Title',
    updateTitle: 'Update title',
    subTitle: 'Sub title',
  },
  settingsList: {
    title: 'Title',
    noData: 'No data',
    createIrrigationZone: 'Create irrigation zone',
  },
  list: {
    title: 'Title',
    zone: 'Zone',
  },
  title: 'Valve',
  flowRate: 'Flow rate',
  flowRateLiters: 'Flow rate (L/hr)',
  flowRateGallon: 'Flow rate (Gal/hr)',
  name: 'Name',
  connect: 'Connect',
  location: {
    set: 'Set',
  },
};

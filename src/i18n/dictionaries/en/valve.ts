/**
 * Supplies the English wording for adding, listing and locating irrigation valves. The flow rate
 * has a plain label and two with units, litres or gallons per hour, so the label chosen must match
 * the unit of the value.
 */
export const valve = {
  header: {
    title: 'Add valve',
    updateTitle: 'Update valve',
    subTitle: 'Details',
  },
  settingsList: {
    title: 'Valves',
    noData: 'No valves found',
    createIrrigationZone: 'Click here to add your first irrigation zone',
  },
  list: {
    title: 'Valve',
    zone: 'Zone',
  },
  title: 'Valve',
  flowRate: 'Flow rate',
  flowRateLiters: 'Flow rate (L/hr)',
  flowRateGallon: 'Flow rate (Gal/hr)',
  name: 'Valve name',
  connect: 'Connect valve',
  location: {
    set: 'Set location',
  },
};

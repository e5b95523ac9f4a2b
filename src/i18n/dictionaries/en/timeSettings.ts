/**
 * Supplies the English wording for the settings on labour cost and lunch breaks. Two durations are
 * labelled separately: how long work must last before lunch is subtracted, and how much is then
 * taken off.
 */
export const timeSettings = {
  title: 'Time Settings',
  loadingText: 'Loading time settings...',
  form: {
    pricePerHour: {
      title: 'Estimated average cost of hours',
      subtitle: 'Used for estimating cost of labour per field',
      placeholder: 'Price per hour',
    },
    lunchTime: {
      title: 'Lunch time',
      subTitle: 'Turn on to subtract time for lunchbox',
    },
    minDurationForSubtractingLunch: 'Min. duration for subtracting lunch',
    lunchTimeDuration: 'Subtracted lunch break',
  },
};

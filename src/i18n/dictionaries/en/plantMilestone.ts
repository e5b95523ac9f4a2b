/**
 * Supplies the English labels for a plant milestone's details, where an entered actual date takes
 * precedence over the estimated one.
 */
export const plantMilestone = {
  details: {
    date: 'Estimated date',
    actualDate: 'Actual date',
    actualDateHint: "Will override Tillora's estimated date",
    photoButtonLabel: 'Add photo',
  },
};

export const plantMilestone = {
  details: {
    date: 'Date',
    actualDate: 'Actual date',
    actualDateHint: 'Actual date hint',
    photoButtonLabel: 'Photo button label',
  },
};

/**
 * Supplies the English wording shown while a job is being tracked; the boxes key is displayed as
 * 'Units'.
 */
export const tracking = {
  title: 'Job in progress',
  message: 'Tracking...',
  labels: {
    notes: 'Notes',
    monitoring: 'Monitoring',
    boxes: 'Units',
  },
  buttons: {
    new: 'New',
  },
};

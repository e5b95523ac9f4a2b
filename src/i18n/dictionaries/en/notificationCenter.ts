/**
 * Supplies the English wording for the notification list. The message entries are predicates
 * without a subject, so the sender's name has to be shown in front, as in 'Anna' followed by 'has
 * registered a harvest'. Two entries also take a value inside the sentence: type 'spray' gives
 * 'has completed spray job', and userName fills jobAssignedCrew.
 */
export const notificationCenter = {
  title: 'Notifications',
  loadingText: 'Loading notifications...',
  emptyText: 'No new notifications',
  message: {
    jobRecommended: 'has recommended a job',
    jobCompleted: 'has completed {{type}} job',
    jobAssigned: 'has assigned a job to you',
    jobAssignedCrew: 'has assigned a job to {{userName}}',
    jobCommentLeft: 'has left a comment on the job',
    fieldNoteShared: 'has shared a field note',
    fieldNoteCommentLeft: 'has left a comment on the field note',
    harvestCreated: 'has registered a harvest',
    timesheetSubmitted: 'has submitted a timesheet',
    jobReviewRequested: 'has requested a review of a job',
    jobReviewApproved: 'has approved a job',
    jobReviewDeclined: 'has declined a job',
    companyLocationInvite: 'is requesting access to your farm data',
  },
  button: {
    review: 'Review',
  },
};

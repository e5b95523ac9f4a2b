/** Asked for by screens, but in no dictionary. The same in every language. */
export const unlistedTexts = {
  'errors.createFieldNoteComment.message': 'Unable to add a comment to the note.',
  'errors.editCompletedDate.message': 'Unable to change the completion date.',
  'errors.acceptReview.message': 'Unable to approve the job.',
  'errors.rejectReview.message': 'Unable to send the recommended changes.',
  'errors.requestReview.message': 'Unable to request the review.',
  'errors.trackRun.message': 'The track of this job is not being recorded. Its time counts all the same.',
  'errors.map.message': "This browser can't show maps. Try another one.",
  'errors.archiveCustomer.message': 'Unable to archive customer',
  'errors.getSales.message': 'Unable to load more sales',
  'fields.register.draw.outlineCrossesItself': "Can't be saved: the outline crosses itself",
  'fields.register.draw.outlineWithoutSize': "Can't be saved: the outline has no size",
  'harvestBatches.loadingText': 'Loading batches...',
  'labels.error': 'Error',
  'labels.unnamed': 'Unnamed',
  'sales.saleSummary.noData': 'No data',
};

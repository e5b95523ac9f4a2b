export { PrePromptStatuses, usePrePromptAnswers } from './answers';
export { explainMissingPosition, sayPositionIsDenied, sayPositionIsOff, sayPositionIsRough } from './position';
export { PrePromptContext, usePrePromptControls } from './controls';
export { PrePromptProvider } from './PrePromptProvider';
export {
  HARVEST_RESTRICTION_TO_SHOW_RATING_MODAL,
  JOBS_RESTRICTION_TO_SHOW_RATING_MODAL,
  showRatingModal,
} from './storeReview';

import answer from '../../../../assets/images/notes-answer.png';
import photo from '../../../../assets/images/notes-photo.png';

/** What notes are good for. They have no words: one pair does for every language. */
export const NOTES_EMPTY_STATE_IMAGES = [{ image: photo }, { image: answer }];

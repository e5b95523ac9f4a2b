import { type DrawnGeometry, getRingArea } from '@/farm/fieldDrawing';
import type { Field } from '@/farm/fields/types';
import { t } from '@/i18n';
import { getCircleArea } from '@/lib/geometry';
import { showAlert } from '@/platform/alert';

/** As a share of the area: nobody draws the same edge twice. */
const DRAWN_ALIKE = 0.05;

/**
 * Tells whether the old outline of a field was wrong, or the land is another one now. Only who draws it knows, and what the
 * field has yielded until then is divided by the one area or the other.
 */
export const askWhatChanged = ({ areaSize }: Field, { polygon, circle }: DrawnGeometry) =>
  new Promise<{ wasDrawnWrong: boolean }>((resolve) => {
    const answer = (wasDrawnWrong: boolean) => () => resolve({ wasDrawnWrong });
    const drawn = circle ? getCircleArea(circle.radius) : getRingArea(polygon);
    if (Math.abs(drawn - areaSize) < areaSize * DRAWN_ALIKE) return answer(true)();
    showAlert(t('fields.editMap.change.title'), t('fields.editMap.change.message'), [
      { text: t('fields.editMap.change.wasDrawnWrong'), onPress: answer(true) },
      { text: t('fields.editMap.change.hasChanged'), onPress: answer(false) },
    ]);
  });

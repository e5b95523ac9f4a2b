import { type DrawnGeometry, getRingArea } from '@/farm/fieldDrawing';
import type { Field } from '@/farm/fields/types';
import { t } from '@/i18n';
import { getCircleArea } from '@/lib/geometry';
import { showAlert } from '@/platform/alert';

/** As a share of the area: nobody draws the same edge twice. */
const DRAWN_ALIKE = 0.05;

const askPerson = () =>
  new Promise<boolean>((resolve) =>
    showAlert(t('fields.editMap.change.title'), t('fields.editMap.change.message'), [
      { text: t('fields.editMap.change.wasDrawnWrong'), onPress: () => resolve(true) },
      { text: t('fields.editMap.change.hasChanged'), onPress: () => resolve(false) },
    ]),
  );

/**
 * Tells whether the old outline of a field was wrong, or the land is another one now. Only who draws it knows. By the one
 * area or the other is divided what the field has yielded until then, and less land has fewer trees to be dosed for: without
 * either nobody is asked.
 */
export async function askWhatChanged(
  { id, areaSize, numberOfPlants }: Field,
  { polygon, circle }: DrawnGeometry,
  hasHistory: (id: string) => Promise<boolean>,
): Promise<{ wasDrawnWrong: boolean }> {
  const drawn = circle ? getCircleArea(circle.radius) : getRingArea(polygon);
  const isAlike = Math.abs(drawn - areaSize) < areaSize * DRAWN_ALIKE;
  const matters = !isAlike && (numberOfPlants || (await hasHistory(id)));
  return { wasDrawnWrong: !matters || (await askPerson()) };
}

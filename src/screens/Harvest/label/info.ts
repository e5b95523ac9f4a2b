import { format } from 'date-fns/format';
import { formatCategoryName } from '@/farm/fields/crops';
import type { Harvest } from '@/farm/harvests/data';
import type { TextKey } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT, DISPLAY_DATE_FORMAT_NEW } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';

export type LabelledHarvest = Pick<Harvest, 'id' | 'date' | 'varietyCategory' | 'variety'> & {
  fields?: readonly { name: string }[] | null;
};

export type LabelRow = { key: string; value: string; isBold: boolean };

/** What stands on the label under the code */
export function getLabelRows(
  { date, varietyCategory, variety, fields }: LabelledHarvest,
  farmName: string,
  t: (key: TextKey) => string,
): LabelRow[] {
  const row = (name: 'farm' | 'field' | 'category' | 'variety' | 'harvestDate', value: string) => ({
    key: t(`harvest.printHarvest.${name}`),
    value,
    isBold: name === 'farm',
  });
  return [
    row('farm', farmName),
    row('field', (fields ?? []).map(({ name }) => name).join(', ')),
    row('category', formatCategoryName(varietyCategory)),
    row('variety', variety ?? ''),
    row('harvestDate', format(dayFromApiFormat(date), getDayFormat(DISPLAY_DATE_FORMAT_NEW))),
  ];
}

/** "harvest_Apple_Gala_03.09.2027.pdf": the same order of day and month on every farm */
export const getPdfName = ({ varietyCategory, variety, date }: LabelledHarvest): string =>
  ['harvest', varietyCategory?.localizedName ?? '', variety ?? '', format(dayFromApiFormat(date), DISPLAY_DATE_FORMAT)]
    .join('_')
    .replaceAll('/', '.') + '.pdf';

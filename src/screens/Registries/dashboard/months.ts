import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfMonth } from 'date-fns/startOfMonth';
import { subMonths } from 'date-fns/subMonths';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { useCurrentDate } from '@/lib/useCurrentDate';

const SHOWN_MONTHS = 12;

/** The months up to the present one, by their first days and their names; the oldest first */
export function useGetMonthsNamesUntilPresent() {
  const { t, format } = useIntl();
  const thisMonth = startOfMonth(useCurrentDate());
  return Array.from({ length: SHOWN_MONTHS }, (_, index) => {
    const month = subMonths(thisMonth, SHOWN_MONTHS - 1 - index);
    return { month, name: index === SHOWN_MONTHS - 1 ? t('labels.thisMonth') : format(month, 'LLLL') };
  });
}

/** The first and the last moment of a month */
export const getDateRangeForMonth = (month: Date) => ({
  dateFrom: startOfMonth(month).toISOString(),
  dateTo: endOfMonth(month).toISOString(),
});

/** "1.234,5", as numbers are written in Spain */
export const formatVolume = (kilograms: number): string =>
  separateNumber(kilograms, 3).replace('.', ',').replaceAll(' ', '.');

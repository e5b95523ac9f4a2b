import { useIntl } from '@/i18n';

type NumberFormatter = (value: number, precision?: number) => string;

/** Weather in as many decimals as it needs: "4.5", "20". */
export function useToNumberFormatter(): NumberFormatter {
  const { toNumber } = useIntl();
  return (value, precision = 1) => toNumber(value, { precision, strip_insignificant_zeros: true });
}

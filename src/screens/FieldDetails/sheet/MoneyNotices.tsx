import { useIntl } from '@/i18n';
import { Notice } from '@/ui/feedback/Notice';

type LeftOut = { isMissingHourPrice: boolean; isMissingProductPrice: boolean; hasOtherCurrency?: boolean };

/** What the figures of a field leave out */
export const getMoneyNotices = ({ isMissingHourPrice, isMissingProductPrice, hasOtherCurrency }: LeftOut) => [
  ...(isMissingProductPrice ? (['fields.profitability.missingProductCost'] as const) : []),
  ...(isMissingHourPrice ? (['fields.cost.missingHourPrice'] as const) : []),
  ...(hasOtherCurrency ? (['fields.cost.otherCurrency'] as const) : []),
];

/** Says why a field has cost or earned something else than its figures tell. */
export function MoneyNotices(leftOut: LeftOut) {
  const { t } = useIntl();
  return getMoneyNotices(leftOut).map((text) => (
    <Notice key={text} style={{ marginTop: 12 }}>
      {t(text)}
    </Notice>
  ));
}

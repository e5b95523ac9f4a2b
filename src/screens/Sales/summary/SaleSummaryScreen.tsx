import { format as formatDay } from 'date-fns/format';
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocation, useWeightFormatter } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { CustomerPic } from '@/farm/customers/CustomerPic';
import { getCountingMode } from '@/farm/harvests/amounts';
import { type FullSale, type Sale, useSaleById } from '@/farm/sales/data';
import { getPriceUnit } from '@/farm/sales/price';
import { saleStatusTexts } from '@/farm/sales/texts';
import { MAX_VOLUME_PRECISION } from '@/farm/storage/logic';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { writeMoney } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { SummaryPhotos } from '@/ui/summary/SummaryPhotos';
import { SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { SaleMenu } from './SaleMenu';

/** All that is known of a sale. What the list has of it shows at once. */
export function SaleSummaryScreen({ route }: ScreenProps<'SaleSummary'>) {
  const { t } = useIntl();
  const { sale: listed } = route.params;
  const { data, loading, error, refetch } = useSaleById(listed.id);
  useKeepFresh(refetch);
  const sale = data?.getSaleById;
  const isGone = sale === null;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('inventory.inventorySummary.sale')} headerRight={sale && <SaleMenu sale={sale} />} />
      {isGone ? (
        <NoData style={styles.gone}>{t('labels.noData')}</NoData>
      ) : (
        <ScrollView
          tabIndex={0} // without a button on it, no keyboard could scroll it
          contentContainerStyle={[COLUMN, styles.content]}
        >
          <Head sale={sale ?? listed} />
          {sale && <Batches sale={sale} />}
          <Amount sale={sale ?? listed} />
          {sale ? (
            <Details sale={sale} />
          ) : (
            (loading || error) && <ScreenLoader title={t('sales.loadingText')} error={error} onRetry={refetch} />
          )}
        </ScrollView>
      )}
    </SafeScreenContainer>
  );
}

function Head({ sale: { date, status, customer, variety } }: { sale: Sale }) {
  const { t, format } = useIntl();
  return (
    <>
      <SummaryWrapper label={`${t('sales.saleSummary.saleDate')} (${t(saleStatusTexts[status])})`}>
        <SummaryText>{format(dayFromApiFormat(date), 'd MMMM yyyy')}</SummaryText>
      </SummaryWrapper>
      <Divider />
      <SummaryWrapper label={t('sales.saleSummary.customer')}>
        <View style={styles.customer}>
          <CustomerPic customer={customer} size={32} />
          <AppText style={styles.customerName}>{customer.name}</AppText>
        </View>
      </SummaryWrapper>
      <Divider />
      <SummaryWrapper label={t('sales.saleSummary.variety')}>
        <SummaryText>{variety}</SummaryText>
      </SummaryWrapper>
      <Divider />
    </>
  );
}

/** The way back to the fields */
function Batches({ sale: { batches, countingUnit, variety } }: { sale: FullSale }) {
  const { t } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const { countInPieces } = getCountingMode(countingUnit);
  return (
    <>
      <SummaryWrapper label={t('sales.saleSummary.batches')}>
        {batches.map(({ batchId, date, volume, pieceCount, field }) => {
          const day = date && formatDay(dayFromApiFormat(date), getDayFormat(DISPLAY_DATE_FORMAT));
          const amount = countInPieces ? t('countables.pieces', { count: pieceCount ?? 0 }) : formatWeight(volume ?? 0);
          return (
            <View key={batchId} style={styles.batch}>
              <SummaryText>{[day, variety, amount].join(' · ')}</SummaryText>
              <AppText style={styles.field}>{field?.name}</AppText>
            </View>
          );
        })}
      </SummaryWrapper>
      <Divider />
    </>
  );
}

function Amount({ sale: { countingUnit, boxData, pieceData, weightData } }: { sale: Sale }) {
  const { t } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const formatSize = useWeightFormatter();
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  const writeBoxes = () => {
    const size = boxData?.size ? formatSize(boxData.size, MAX_VOLUME_PRECISION) : '';
    return `${boxData?.count ?? 0} x ${boxData?.name ? `${boxData.name} (${size})` : size}`;
  };
  const [label, amount] = countInPieces
    ? ([t('sales.saleSummary.piecesCount'), pieceData?.count] as const)
    : countInBoxes
      ? ([t('harvest.harvestSummary.box'), writeBoxes()] as const)
      : ([t('sales.saleSummary.amount'), weightData?.weight && formatWeight(weightData.weight)] as const);
  return (
    <>
      <SummaryWrapper label={label}>
        <SummaryText>{amount}</SummaryText>
      </SummaryWrapper>
      <Divider />
    </>
  );
}

function Details({ sale }: { sale: FullSale }) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { estimatedPrice, currency, quality, comment, images } = sale;
  const unit = t(getPriceUnit({ ...sale, isImperialUnitSystem }));
  const texts = [
    [
      `${t('sales.saleSummary.estimatedPrice')} (${t('sales.registerSale.estimatedPriceHint', { unit })})`,
      `${estimatedPrice ? writeMoney(estimatedPrice, 3) : (estimatedPrice ?? '')} ${currency ?? ''}`,
    ],
    [t('sales.saleSummary.quality'), quality],
    [t('sales.saleSummary.comment'), comment],
  ];
  return (
    <>
      {texts.map(([label, text]) => (
        <Fragment key={label}>
          <SummaryWrapper label={label as string}>
            <SummaryText>{text || t('harvest.harvestSummary.noData')}</SummaryText>
          </SummaryWrapper>
          <Divider />
        </Fragment>
      ))}
      <SummaryWrapper label={t('sales.saleSummary.photo')}>
        <SummaryPhotos images={images} />
      </SummaryWrapper>
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: 8 },
  gone: { flex: 1 },
  customer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  customerName: { flex: 1, fontSize: 14 },
  batch: { marginBottom: 8 },
  field: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});

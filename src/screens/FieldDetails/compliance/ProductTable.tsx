import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  formatProductUnit,
  getVolumePrecision,
  type ProductStanding,
  sortByViolation,
} from '@/farm/fieldEconomics/compliance';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { WarningTriangleIcon } from '@/ui/icons';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_ERROR, COLOR_PRIMARY_90 } from '@/ui/theme';
import { ROWS_AT_FIRST, SeeAll } from './SeeAll';

type Rows = 'first' | 'all' | 'violations';

/** How each product stands against its label */
export function ProductTable({ products }: { products: readonly ProductStanding[] }) {
  const { t } = useIntl();
  const [view, setView] = useState<Rows>('first');
  const sorted = sortByViolation(products);
  const broken = sorted.filter(({ hasViolation }) => hasViolation);
  const rows = { first: sorted.slice(0, ROWS_AT_FIRST), all: sorted, violations: broken }[view];
  const count = products.length;
  return (
    <View>
      <View style={[styles.row, styles.head]}>
        <AppText style={[styles.product, styles.title]}>{t('fields.compliance.products.product')}</AppText>
        <AppText style={[styles.figure, styles.title]}>{t('fields.compliance.products.treatments')}</AppText>
        <AppText style={[styles.figure, styles.title]}>{t('fields.compliance.products.volume')}</AppText>
      </View>
      {rows.map((product) => (
        <ProductComplianceRow key={product.productId} product={product} />
      ))}
      {(count > ROWS_AT_FIRST || view !== 'first') && (
        <SeeAll onPress={() => setView(view === 'first' ? 'all' : 'first')}>
          {t(view === 'all' ? 'fields.compliance.hideAllProducts' : 'fields.compliance.seeAllProducts', { count })}
        </SeeAll>
      )}
      {count > ROWS_AT_FIRST && view === 'first' && broken.length > 0 && (
        <SeeAll onPress={() => setView('violations')}>
          {t('fields.compliance.seeOnlyViolations', { count: broken.length })}
        </SeeAll>
      )}
    </View>
  );
}

/** What the server calls a product that is gone */
const UNKNOWN_PRODUCT = 'Unknown product';

function ProductComplianceRow({ product }: { product: ProductStanding }) {
  const { t, toNumber } = useIntl();
  const { productName, appliedTreatmentsCount, maxAllowedTreatments, hasViolation } = product;
  const { appliedVolume, maxAllowedVolume, volumeUnit } = product;
  const precision = getVolumePrecision(appliedVolume, maxAllowedVolume);
  const writeVolume = (volume: number) => toNumber(volume, { precision });
  return (
    <View style={[styles.row, hasViolation && styles.broken]}>
      <View style={[styles.product, styles.name]}>
        {hasViolation && <WarningTriangleIcon width={14} height={14} color={COLOR_ERROR} />}
        <AppText numberOfLines={1} style={styles.text}>
          {productName === UNKNOWN_PRODUCT ? t('fields.compliance.unknownProduct') : productName}
        </AppText>
      </View>
      <Standing used={String(appliedTreatmentsCount)} most={maxAllowedTreatments?.toString()} />
      <Standing
        used={writeVolume(appliedVolume ?? 0)}
        most={maxAllowedVolume === null ? undefined : writeVolume(maxAllowedVolume)}
        unit={formatProductUnit(volumeUnit)}
      />
    </View>
  );
}

/** "3 of 4", "12.5" over "of 20.0 L/ha", or what was used alone where the label has no limit */
function Standing({ used, most, unit = '' }: { used: string; most?: string; unit?: string }) {
  const { t } = useIntl();
  return (
    <AppText style={[styles.figure, styles.text]}>
      <AppText weight={most === undefined ? 'regular' : 'bold'}>{used}</AppText>
      {most !== undefined && `${unit ? '\n' : ' '}${t('fields.compliance.ofValue', { max: most })}`}
      {unit && ` ${unit}`}
    </AppText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8, paddingHorizontal: 2 },
  head: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: COLOR_BLACK_12 },
  title: { fontSize: 12, color: COLOR_BLACK_60 },
  broken: { backgroundColor: COLOR_PRIMARY_90 },
  product: { flex: 2 },
  figure: { flex: 1, textAlign: 'right' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1, fontSize: 14 },
});

import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { WarningTriangleIcon } from '@/ui/icons';
import { InfoTooltip } from '@/ui/overlays/InfoTooltip';
import type { useProfitOfSeason } from './useProfitOfSeason';

type ProfitHeaderProps = Pick<ReturnType<typeof useProfitOfSeason>, 'season'> & ComponentProps<typeof View>;

export function ProfitHeader({ season, style, ...rest }: ProfitHeaderProps) {
  const { t } = useIntl();
  return (
    <View {...rest} style={[styles.header, style]}>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t('fields.profitability.labels.profit')}
      </AppText>
      <InfoTooltip size={20} text={t('fields.profitability.info')} />
      <FilterPicker
        title={t('filters.season.placeholder')}
        placeholder={t('filters.season.placeholder')}
        {...season}
        style={styles.season}
      />
    </View>
  );
}

/** The cost is higher than it says. */
export function MissingPrices() {
  const { t } = useIntl();
  return (
    <View style={styles.notice}>
      <WarningTriangleIcon width={20} height={20} color="#ba7a00" />
      <AppText style={styles.text}>{t('fields.profitability.missingProductCost')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 64 },
  title: { fontSize: 16 },
  season: { marginLeft: 'auto' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    padding: 8,
    borderRadius: 4,
    backgroundColor: '#fff2c9',
  },
  text: { flex: 1, fontSize: 14 },
});

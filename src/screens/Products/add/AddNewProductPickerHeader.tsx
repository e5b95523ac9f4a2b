import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useLastUpdate } from '@/farm/products/catalogueData';
import type { Company, Library } from '@/farm/products/partners';
import { SourceImage } from '@/farm/products/ProductImages';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_60 } from '@/ui/theme';

/** Whose list it is, and how old */
export function AddNewProductPickerHeader({ company, library }: { company?: Company; library?: Library }) {
  const { t, format } = useIntl();
  const { country } = useLocation();
  const lastUpdate = useLastUpdate(company?.id);
  const date = lastUpdate ? format(dateFromApiFormat(lastUpdate), 'dd.MM.yy') : t('labels.notAvailable');
  return (
    <View style={styles.row}>
      {company ? <SourceImage size={48} image={company.image?.path} /> : <SourceImage size={48} country={country} />}
      <View style={styles.texts}>
        <AppText style={styles.text}>
          {company ? (
            <>
              {t('treatments.newTreatmentsAndProducts.addNewProduct.companyUpdateTextStart')}
              <AppText weight="bold">{library?.name ?? company.name}</AppText>
              {t('treatments.newTreatmentsAndProducts.addNewProduct.companyUpdateTextEnd')}
            </>
          ) : (
            t('treatments.newTreatmentsAndProducts.addNewProduct.governmentUpdateText')
          )}
        </AppText>
        <AppText style={styles.date}>
          {lastUpdate !== undefined && t('treatments.newTreatmentsAndProducts.addNewProduct.lastUpdateNew', { date })}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 4 },
  text: { fontSize: 16, lineHeight: 22 },
  date: { minHeight: 18, fontSize: 14, color: COLOR_BLACK_60 },
});

import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationType } from '@/core/currentFarm';
import { LocationTypeEnum, ProductTypeEnum } from '@/core/schema/enums';
import { type Product, useProducts } from '@/farm/products/data';
import { formatRate } from '@/farm/products/treatmentTexts';
import { useIntl } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';
import { isSameProduct } from '@/lib/products';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { PagedList } from '@/ui/feedback/PagedList';
import { FormScreen } from '@/ui/FormScreen';
import { TextFilter } from '@/ui/forms/search/TextFilter';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { noteNewFront } from '@/ui/touch/newFront';
import { TouchableComponent } from '@/ui/touch/TouchableComponent';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { getCrops, planProduct, type PlannedProduct } from './plan';
import { useStep } from './useStep';

/** What goes with the water: nothing, for mere irrigation */
export function IrrigationJobTreatmentsScreen({ route }: ScreenProps<'IrrigationJobTreatments'>) {
  const { t } = useIntl();
  const [chosen, setChosen] = useState(route.params.treatments ?? []);
  useFormGuard(chosen);
  useEffect(() => noteNewFront(), [chosen]); // its row goes up, and another one comes under the finger
  const [searchValue, setSearchValue] = useState('');
  // On farms of the Spanish registry water carries nothing else.
  const productType = useLocationType() === LocationTypeEnum.SIEX ? ProductTypeEnum.Fertilizer : undefined;
  const list = useProducts({ filterBy: { searchValue, productType } });
  const crops = getCrops(route.params.jobIrrigationZones);
  const { label, onPress } = useStep('IrrigationJobTreatments', route.params)({ treatments: chosen });

  const isChosen = (product: Product) => chosen.some(({ originalProduct }) => isSameProduct(originalProduct, product));
  const isFound = ({ originalProduct: { name } }: PlannedProduct) => matchesQuery(name, searchValue);
  const remove = (entry: PlannedProduct) => setChosen(chosen.filter((one) => one !== entry));
  const found = chosen.filter(isFound);
  const rows = list.rows.flatMap((product) => (isChosen(product) ? [] : (planProduct(product, crops) ?? [])));
  return (
    <FormScreen
      hasOwnScroll
      title={t('jobs.configureTreatment.title')}
      subtitle={t('treatments.newTreatments.selectTreatment')}
      action={{ label, onPress }}
    >
      <PagedList
        list={{ ...list, rows }}
        empty={found.length > 0 ? null : t('labels.noData')}
        extraData={chosen}
        ListHeaderComponent={
          <>
            <View style={styles.search}>
              <TextFilter fullWidth onChange={setSearchValue} />
            </View>
            {found.length > 0 && <Title>{t('labels.selected')}</Title>}
            {found.map((entry) => (
              <ProductRow key={entry.originalProduct.id} entry={entry} isChosen onPress={() => remove(entry)} />
            ))}
            {rows.length > 0 && (
              <Title>{`${t('jobs.irrigationJobTreatments.listTitle')} ${t('jobs.irrigationJobTreatments.optional')}`}</Title>
            )}
          </>
        }
        renderRow={(entry) => <ProductRow entry={entry} onPress={() => setChosen([...chosen, entry])} />}
      />
    </FormScreen>
  );
}

const Title = ({ children }: { children: string }) => (
  <AppText weight="bold" accessibilityRole="header" style={styles.title}>
    {children}
  </AppText>
);

type ProductRowProps = { entry: PlannedProduct; isChosen?: boolean; onPress: () => void };

function ProductRow({ entry: { originalProduct, amount, unit }, isChosen = false, onPress }: ProductRowProps) {
  const { t } = useIntl();
  return (
    <TouchableComponent accessibilityRole="checkbox" aria-checked={isChosen} onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.name}>
          {originalProduct.name}
        </AppText>
        <AppText numberOfLines={1} style={styles.rate}>
          {formatRate({ amount, unit }, t)}
        </AppText>
      </View>
      <Checkbox checked={isChosen} />
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  search: { marginTop: 16, marginHorizontal: 16 },
  title: { marginTop: 16, marginHorizontal: 16, fontSize: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BLACK_12,
  },
  texts: { flex: 1, marginRight: 16 },
  name: { fontSize: 16 },
  rate: { fontSize: 12, color: COLOR_BLACK_60 },
});

import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCurrentSeasonStartDate, useSeasonLabelGetter } from '@/core/currentFarm';
import type { Compliance } from '@/farm/fieldEconomics/compliance';
import { useFieldCompliance } from '@/farm/fieldEconomics/data';
import type { Field } from '@/farm/fields/types';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_PROMO_80, COLOR_SECONDARY_70 } from '@/ui/theme';
import { TabPage, WaitingPage } from '../sheet/TabPage';
import { IngredientBars } from './IngredientBars';
import { ProductTable } from './ProductTable';

/** A season that can be chosen by the year in which it begins, and what came onto the field in it */
function useYear({ id }: Field) {
  const present = useCurrentSeasonStartDate().getFullYear();
  const [year = present, setYear] = useState<number>();
  return { year, setYear, key: `${id} ${year}`, ...useFieldCompliance(id, year) };
}

/** What came onto the field, and whether the labels allowed it. Each part has a year of its own. */
export function ComplianceTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const [fertilizers, spray, products] = [useYear(field), useYear(field), useYear(field)];
  const parts = [fertilizers, spray, products];
  if (parts.every(({ compliance }) => !compliance))
    return (
      <WaitingPage
        title={t('labels.loading')}
        error={fertilizers.error}
        onRetry={() => Promise.all(parts.map(({ refetch }) => refetch()))}
      />
    );
  return (
    <TabPage>
      <Section
        chosen={fertilizers}
        title="fields.compliance.fertilizers.title"
        empty="fields.compliance.fertilizers.emptyState"
        draw={({ fertilizerIngredients: nutrients }) =>
          nutrients.length > 0 && <IngredientBars ingredients={nutrients} color={COLOR_PROMO_80} />
        }
      />
      <Divider style={styles.divider} />
      <Section
        chosen={spray}
        title="fields.compliance.spray.title"
        empty="fields.compliance.spray.emptyState"
        draw={({ sprayIngredients: substances }) =>
          substances.length > 0 && <IngredientBars ingredients={substances} color={COLOR_SECONDARY_70} />
        }
      />
      <Divider style={styles.divider} />
      <Section
        chosen={products}
        title="fields.compliance.products.title"
        empty="fields.compliance.products.emptyState"
        draw={({ productCompliance: rows }) => rows.length > 0 && <ProductTable products={rows} />}
      />
    </TabPage>
  );
}

const YEARS = 5;

type SectionProps = {
  chosen: ReturnType<typeof useYear>;
  title: TextKey;
  empty: TextKey;
  /** Nothing where there is nothing to draw */
  draw: (compliance: Compliance) => ReactNode;
};

function Section({ chosen: { year, setYear, key, compliance, error, refetch }, title, empty, draw }: SectionProps) {
  const { t } = useIntl();
  const thisYear = useCurrentSeasonStartDate().getFullYear();
  const getLabel = useSeasonLabelGetter();
  const years = Array.from({ length: YEARS }, (_, index) => String(thisYear - index));
  return (
    <View>
      <SectionTitle
        title={title}
        action={
          <FilterPicker
            title={t('fields.compliance.selectYear')}
            placeholder={t('fields.compliance.selectYear')}
            data={years.map((one) => ({ id: one, value: getLabel(`${one}-12-31`) }))}
            value={String(year)}
            onChange={(one) => setYear(Number(one))}
          />
        }
      />
      {compliance ? (
        // Another season or field begins with its first rows, also where its answer is held.
        <Fragment key={key}>{draw(compliance) || <AppText style={styles.empty}>{t(empty)}</AppText>}</Fragment>
      ) : (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} style={styles.loader} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: 24 },
  empty: { marginVertical: 24, fontSize: 14, textAlign: 'center', color: COLOR_BLACK_60 },
  loader: { paddingVertical: 24 },
});

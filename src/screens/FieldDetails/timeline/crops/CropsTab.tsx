import { StyleSheet, View } from 'react-native';
import { useSeasonLabelGetter } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useFieldCropsQuery } from '@/farm/fields/data';
import type { Field } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { AppText } from '@/ui/AppText';
import { NoData } from '@/ui/feedback/NoData';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { TabList, wholeList } from '../TabList';
import { type CropRow, getCropRows } from './rows';

/** What was sown and planted on the field, the latest first. What grows there now is known without the server. */
export function CropsTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const { data, ...query } = useFieldCropsQuery(field.id);
  useKeepFresh(query.refetch);
  const known = data?.getField?.varietyCrops;
  const rows = getCropRows([...field.varieties, ...(known ?? [])], useSeasonLabelGetter());
  return (
    <TabList
      list={wholeList(query, rows.length > 0 || data ? rows : undefined)}
      loadingText={t('fields.timeline.crops.loadingText')}
      empty={<NoData>{t('fields.timeline.noData')}</NoData>}
      renderRow={(row) => <FieldCropItem row={row} />}
    />
  );
}

function FieldCropItem({ row: { id, categories, varieties, season } }: { row: CropRow }) {
  const { format } = useIntl();
  return (
    <View style={styles.row}>
      <AppText weight="bold" accessibilityRole={season ? 'header' : undefined} style={styles.season}>
        {season}
      </AppText>
      <View style={styles.card}>
        <AppText style={styles.text}>{categories}</AppText>
        <View style={styles.line}>
          <AppText style={[styles.text, styles.varieties]}>{varieties}</AppText>
          <AppText style={[styles.text, styles.date]}>
            {format(dayFromApiFormat(id), getDayFormat(DISPLAY_DATE_FORMAT))}
          </AppText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 8 },
  season: { width: 76, paddingTop: 12, fontSize: 14 },
  card: { flex: 1, minWidth: 140, gap: 2, padding: 12, borderWidth: 1, borderRadius: 8, borderColor: COLOR_BLACK_12 },
  text: { fontSize: 14, lineHeight: 20 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 8 },
  varieties: { flex: 1, minWidth: 80, color: COLOR_BLACK_60 },
  date: { color: COLOR_BLACK_60 },
});

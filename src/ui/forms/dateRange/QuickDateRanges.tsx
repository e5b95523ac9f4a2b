import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { getNow } from '@/lib/farmCalendar';
import { TouchableChip } from '../../controls/chips';
import { type DateRange, findQuickRange, getQuickRanges, type QuickRangeId } from './quickRanges';

type QuickDateRangesProps = Partial<DateRange> & {
  onChange: (dateFrom: string, dateTo: string) => void;
  /** The farm's seasons by their label, oldest first; the last one holds today. */
  seasons: Record<string, DateRange>;
};

const LABELS = {
  CURRENT_SEASON: 'filters.dateRange.thisSeason',
  LAST_SEASON: 'filters.dateRange.lastSeason',
  LAST_MONTH: 'filters.dateRange.lastMonth',
} as const satisfies Record<QuickRangeId, string>;

export function QuickDateRanges({ dateFrom, dateTo, onChange, seasons }: QuickDateRangesProps) {
  const { t } = useIntl();
  const [today] = useState(() => getNow());
  const ranges = getQuickRanges(Object.values(seasons), today);
  const activeId = findQuickRange(ranges, dateFrom, dateTo);
  return (
    <View style={styles.chips}>
      {ranges.map((range) => (
        <TouchableChip
          key={range.id}
          active={range.id === activeId}
          onPress={() => onChange(range.dateFrom, range.dateTo)}
        >
          {t(LABELS[range.id])}
        </TouchableChip>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 16 },
});

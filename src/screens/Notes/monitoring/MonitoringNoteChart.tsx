import { useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import type { FieldNote } from '@/farm/notes/data';
import { useIntl } from '@/i18n';
import { getChartExtremes } from '@/ui/charts/scales';
import { Chart } from '@/ui/charts/timeSeries/Chart';
import { Line } from '@/ui/charts/timeSeries/Line';
import { NoData } from '@/ui/feedback/NoData';
import { COLOR_MAIN } from '@/ui/theme';
import { getDailySums } from './logic';

const MARGIN = { top: 20, right: 24, bottom: 20, left: 24 };

/** How many there were on each day */
export function MonitoringNoteChart({ items }: { items: readonly FieldNote[] }) {
  const { t } = useIntl();
  const [room, setRoom] = useState<LayoutRectangle>();
  const data = getDailySums(items);
  const extremes = getChartExtremes(data);
  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
      {!extremes ? (
        <NoData>{t('jobs.scouting.scoutSummary.noData')}</NoData>
      ) : (
        room && (
          <Chart
            chartConfig={{ width: room.width, height: room.height, margin: MARGIN }}
            xAxis={{ data, ticks: { dy: 16 } }}
            yAxis={{ data, opposite: true, ticks: { dx: 12, dy: 3 }, gridLine: { strokeDasharray: 4 } }}
            tooltipData={data}
            tooltipExtremes={extremes}
            withTooltip
          >
            <Line data={data} type="line" extremes={extremes} color={COLOR_MAIN} verticalPadding={0} />
          </Chart>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1, justifyContent: 'center' } });

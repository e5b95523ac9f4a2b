import { StyleSheet } from 'react-native';
import type { ReportType } from '@/farm/reports/logic';
import { FertilizeIcon, HarvestJobIcon, ReportSalesIcon, SprayIcon } from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { COLOR_MAIN, COLOR_ORANGE_12 } from '@/ui/theme';

const LOOKS = {
  SPRAYING: { Icon: SprayIcon, background: 'rgba(251, 117, 0, 0.12)', color: '#fb7500' },
  FERTILIZER: { Icon: FertilizeIcon, background: 'rgba(0, 150, 136, 0.12)', color: '#009688' },
  YIELD: { Icon: HarvestJobIcon, background: COLOR_ORANGE_12, color: COLOR_MAIN },
  PRODUCT_INVENTORY: { Icon: ReportSalesIcon, background: COLOR_ORANGE_12, color: COLOR_MAIN },
};

export function ReportBadge({ type }: { type: ReportType }) {
  const { Icon, background, color } = LOOKS[type];
  return (
    <CenterView style={[styles.badge, { backgroundColor: background }]}>
      <Icon color={color} />
    </CenterView>
  );
}

const styles = StyleSheet.create({ badge: { width: 48, height: 48, borderRadius: 24 } });

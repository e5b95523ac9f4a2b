import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProviderLink } from '@/farm/weather/ProviderLink';
import { chartConfig, DeltaChart, getDeltaTConfig } from '@/farm/weather/spraying/DeltaChart';
import type { WeatherStation } from '@/farm/weather/stations';
import { WeatherStationSummary } from '@/farm/weather/WeatherStationSummary';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ModalButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { useDeviceWidth } from '@/ui/useDeviceWidth';

type DeltaModalProps = Omit<ComponentProps<typeof OverlayModal>, 'onRequestClose'> & {
  weatherStation: WeatherStation;
  onRequestClose: () => void;
};

const PADDING = 16;
/** What the smallest phones have left beside the dialog and its padding */
const AROUND_CHART = 2 * PADDING + 16;

/** How fast drops dry now, and how far that is from unsuitable */
export function DeltaModal({ weatherStation, onRequestClose, ...rest }: DeltaModalProps) {
  const { t } = useIntl();
  const room = useDeviceWidth() - AROUND_CHART;
  return (
    <OverlayModal
      {...rest}
      onRequestClose={onRequestClose}
      dialogMaxWidth={344}
      bodyStyle={styles.body}
      footer={
        <ModalButton onPress={onRequestClose} style={styles.close}>
          {t('labels.close')}
        </ModalButton>
      }
    >
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t('jobs.jobsRunning.deltaT.title')}
      </AppText>
      <WeatherStationSummary weatherStation={weatherStation} />
      <Divider />
      <View>
        <DeltaChart
          chartConfig={room < chartConfig.width ? getDeltaTConfig(room) : chartConfig}
          weatherStation={weatherStation}
        />
      </View>
      <Divider />
      <ProviderLink type={weatherStation.type} />
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, padding: PADDING },
  title: { fontSize: 18 },
  close: { alignSelf: 'flex-end', margin: 12 },
});

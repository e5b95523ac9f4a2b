import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProviderLink } from '@/farm/weather/ProviderLink';
import { chartConfig, DeltaChart, getDeltaTConfig } from '@/farm/weather/spraying/DeltaChart';
import type { WeatherStation } from '@/farm/weather/stations';
import { WeatherStationSummary } from '@/farm/weather/WeatherStationSummary';
import { useIntl } from '@/i18n';
import { Divider } from '@/ui/layout';
import { ModalButtons, ModalCloseButton } from '@/ui/overlays/ModalButtons';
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
      title={t('jobs.jobsRunning.deltaT.title')}
      dialogMaxWidth={344}
      bodyStyle={styles.body}
      footer={
        <ModalButtons>
          <ModalCloseButton onPress={onRequestClose} />
        </ModalButtons>
      }
    >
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
});

import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ProviderLink } from '@/farm/weather/ProviderLink';
import { chartConfig, DeltaChart } from '@/farm/weather/spraying/DeltaChart';
import type { WeatherStation } from '@/farm/weather/stations';
import { WeatherStationSummary } from '@/farm/weather/WeatherStationSummary';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { ModalButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import { OverlayModal } from '@/ui/overlays/OverlayModal';

type DeltaModalProps = Omit<ComponentProps<typeof OverlayModal>, 'onRequestClose'> & {
  weatherStation: WeatherStation;
  onRequestClose: () => void;
};

/** How fast drops dry now, and how far that is from unsuitable */
export function DeltaModal({ weatherStation, onRequestClose, ...rest }: DeltaModalProps) {
  const { t } = useIntl();
  return (
    <OverlayModal {...rest} onRequestClose={noop} dialogMaxWidth={344} bodyStyle={styles.body}>
      <ScrollView contentContainerStyle={styles.content}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('jobs.jobsRunning.deltaT.title')}
        </AppText>
        <WeatherStationSummary weatherStation={weatherStation} />
        <Divider />
        <View>
          <DeltaChart chartConfig={chartConfig} weatherStation={weatherStation} />
        </View>
        <Divider />
        <ProviderLink type={weatherStation.type} />
      </ScrollView>
      <ModalButton onPress={onRequestClose} style={styles.close}>
        {t('labels.close')}
      </ModalButton>
    </OverlayModal>
  );
}

const styles = StyleSheet.create({
  body: { flexShrink: 1, padding: 8 },
  content: { gap: 12, padding: 8 },
  title: { fontSize: 18 },
  close: { alignSelf: 'flex-end', margin: 8 },
});

import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useClosestWeatherStations } from '@/farm/weather/data';
import { useSprayingWarnings } from '@/farm/weather/spraying/useSprayingWarnings';
import { useIntl } from '@/i18n';
import { fahrenheitToCelsius } from '@/lib/units';
import { AppText } from '@/ui/AppText';
import { InfoIcon } from '@/ui/icons';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { COLOR_BLACK_87 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { useIsTablet } from '@/ui/useDeviceWidth';
import { DeltaModal } from './DeltaModal';

const WARNINGS = 'jobs.jobsRunning.sprayingWarnings';

/** Over the map of a spraying job: whether drops would dry too fast, and whether the wind would carry them away. */
export function SprayingWarnings({ style, ...rest }: ComponentProps<typeof View>) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { deltaTClosestWeatherStation: station, windClosestWeatherStation } = useClosestWeatherStations();
  const { deltaT } = useSprayingWarnings(station);
  const { windSpeed } = useSprayingWarnings(windClosestWeatherStation);
  const modal = useModalControls();
  const temperature = station?.sensorData.air?.currentTemperature?.value;
  const isFrost = !!temperature && fahrenheitToCelsius(temperature) <= 0; // delta T says nothing then
  return (
    <View {...rest} style={[styles.root, style]}>
      {!isFrost && (
        <Touchable
          disabled={!station}
          onPress={modal.open}
          hitSlop={hitSlop(4)}
          style={[styles.chip, { backgroundColor: deltaT.color }]}
        >
          <Warning
            label={t(`${WARNINGS}.deltaLabel`)}
            value={deltaT.value}
            message={deltaT.message}
            hasMore={!!station}
          />
        </Touchable>
      )}
      <View style={[styles.chip, { backgroundColor: windSpeed.color }]}>
        <Warning
          label={t(`${WARNINGS}.windLabel`)}
          value={
            windSpeed.value && t(isImperialUnitSystem ? 'units.ft_per_s' : 'units.m_per_s', { value: windSpeed.value })
          }
          message={windSpeed.message}
        />
      </View>
      {station && <DeltaModal weatherStation={station} visible={modal.visible} onRequestClose={modal.close} />}
    </View>
  );
}

type WarningProps = { label: string; value: string | undefined; message: string; hasMore?: boolean };

function Warning({ label, value, message, hasMore = false }: WarningProps) {
  const isTablet = useIsTablet();
  const text = isTablet ? styles.largeText : styles.text;
  const size = text.fontSize;
  return (
    <>
      <View style={styles.line}>
        <AppText style={text}>
          {label} <AppText weight="bold">{value}</AppText>
        </AppText>
        {hasMore && <InfoIcon width={size} height={size} strokeWidth={3} color={COLOR_BLACK_87} />}
      </View>
      <AppText accessibilityLiveRegion="polite" style={text}>
        {message}
      </AppText>
    </>
  );
}

const styles = StyleSheet.create({
  // Above the map's scale, and beside the button that finds the driver
  root: {
    alignItems: 'flex-start',
    gap: 4,
    marginLeft: 4,
    marginRight: 72,
    marginBottom: 30,
    pointerEvents: 'box-none',
  },
  chip: { paddingVertical: 4, paddingHorizontal: 8, borderRadius: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { fontSize: 12, lineHeight: 16 },
  largeText: { fontSize: 18, lineHeight: 24 },
});

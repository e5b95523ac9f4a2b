/**
 * What the field map uses of pieces that are not built yet, with the least that stands for them. Each leaves as soon
 * as its own piece is there.
 */
import { DEFAULT_REGION, type Region } from '@/lib/geometry';
import { emptyArr } from '@/lib/values';
import { Marker, type MarkerProps } from '@/map';
import { AppText } from '@/ui/AppText';
import { CenterView } from '@/ui/layout';
import { COLOR_LIGHT_RED, COLOR_WHITE } from '@/ui/theme';

// src/core: the provider that looks up where the device roughly is
export const useIpBasedRegion = (): Region => DEFAULT_REGION;

// src/farm/notes: the farm's notes of the monitoring categories, the newest first, from the cache and the server
export type MonitoringNote = {
  id: string;
  point?: { x: number; y: number } | null;
  field?: { id: string } | null;
};
export const useMonitoringNotes = (): readonly MonitoringNote[] => emptyArr;

// src/farm/weather
export const FieldWeatherStationMarker = ({
  temperature,
  ...rest
}: Omit<MarkerProps, 'children'> & { temperature?: number | null }) => (
  <Marker {...rest}>
    <CenterView
      style={{
        width: 28,
        height: 28,
        borderRadius: 14,
        borderWidth: 2,
        borderColor: COLOR_WHITE,
        backgroundColor: COLOR_LIGHT_RED,
      }}
    >
      <AppText weight="bold" style={{ fontSize: 13, color: COLOR_WHITE }}>
        {temperature ? Math.round(temperature) : '-'}°
      </AppText>
    </CenterView>
  </Marker>
);

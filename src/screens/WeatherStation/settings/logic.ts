import { WeatherStationTypeEnum } from '@/core/schema/enums';
import { isOrderable } from '../order/catalogue';

export type ProviderItem = {
  type: WeatherStationTypeEnum;
  canOrder: boolean;
  /** The connection can be made, or changed; null where another row of the same provider offers that. */
  connect: 'labels.connect' | 'weatherStation.settingsScreen.editConnection' | null;
};

/** The providers that the farm uses, and those that it could: a farm may order more from one that it uses. */
export function makeProviderSections(providers: readonly WeatherStationTypeEnum[], country: string | null | undefined) {
  const connected = providers.map((type): ProviderItem => ({
    type,
    canOrder: false,
    connect: 'weatherStation.settingsScreen.editConnection',
  }));
  const available = Object.values(WeatherStationTypeEnum).map((type): ProviderItem => ({
    type,
    canOrder: isOrderable(type, country),
    connect: providers.includes(type) ? null : 'labels.connect',
  }));
  return { connected, available: available.filter(({ canOrder, connect }) => canOrder || connect) };
}

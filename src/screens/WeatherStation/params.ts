import type { WeatherStationTypeEnum } from '@/core/schema/enums';
import type { SencropProduct, WeatherLinkProduct } from './order/catalogue';

export type OrderWeatherProductsParams = { weatherStationType: WeatherStationTypeEnum; country?: string | null };
export type WeatherLinkSummaryParams = { productName: WeatherLinkProduct };
export type SencropSummaryParams = { itemName: SencropProduct; country?: string | null };
/** Price and name as the grower has read them: the order carries both. */
export type WeatherLinkOrderParams = { price: string; weatherStationName: string };

import { WeatherStationTypeEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';

type Country = string | null | undefined;

/** The countries to whose farms each provider sells through the app */
const ORDER_RULES: Record<WeatherStationTypeEnum, string[]> = {
  WEATHER_LINK: ['DE', 'AU'],
  SENCROP: ['DE', 'ES', 'FR', 'IT', 'CH', 'AT', 'GB', 'NL', 'BE'],
  METOS: [],
};

export const isOrderable = (type: WeatherStationTypeEnum, country: Country): boolean =>
  ORDER_RULES[type].includes(country ?? '');

// Prices are texts with a decimal sign of their own. Nothing computes with them.

/** Stations of Davis, ordered in the app. `texts` is the group of the product's words. */
export const WEATHER_LINK_PRODUCTS = {
  vantage: {
    texts: 'weatherStation.summary.basic',
    subTitle: 'weatherStation.summary.basic.summarySubTitle',
    prices: { DE: '760,41', AU: '$845' },
    germanPagePrice: '760,41€ inkl. MwST',
  },
  vantagePro: {
    texts: 'weatherStation.summary.pro',
    subTitle: 'weatherStation.summary.pro.subTitle',
    prices: { DE: '1069,81', AU: '$1195' },
    germanPagePrice: '1069,81€ inkl. MwSt',
  },
} as const;

/** Stations and a subscription of Sencrop, ordered at the maker's. */
export const SENCROP_PRODUCTS = {
  weatherPro: {
    price: '226,8',
    isYearly: true,
    sections: [
      'weatherPro.features',
      'weatherPro.decisionMakingFeatures',
      'weatherPro.sencropServices',
      'weatherPro.agOptions',
    ],
    sheets: [],
  },
  leafcrop: {
    price: '449,99',
    isYearly: false,
    sections: ['leafcrop.measures', 'leafcrop.other'],
    sheets: ['leafcrop.productSheetButton', 'leafcrop.technicalSheetButton'],
  },
  packSensorPlus: {
    price: '899,99',
    isYearly: false,
    sections: ['packSensorPlus.measures', 'packSensorPlus.other'],
    sheets: ['packSensorPlus.productSheetButton'],
  },
  soilcrop: {
    price: '1099,99',
    isYearly: false,
    sections: ['soilcrop.measures', 'soilcrop.other'],
    sheets: ['soilcrop.productSheetButton', 'soilcrop.technicalSheetButton'],
  },
} as const;

export type WeatherLinkProduct = keyof typeof WEATHER_LINK_PRODUCTS;
export type SencropProduct = keyof typeof SENCROP_PRODUCTS;

/** A line of the order list */
export type WeatherProduct = {
  name: TextKey;
  description: TextKey;
  price: string;
  /** Follows the price, which may have its sign already. */
  currency?: TextKey;
} & ({ type: 'WEATHER_LINK'; item: WeatherLinkProduct } | { type: 'SENCROP'; item: SencropProduct });

const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

function getDavisProducts(country: Country): WeatherProduct[] {
  return keysOf(WEATHER_LINK_PRODUCTS).map((item) => {
    const { texts, prices } = WEATHER_LINK_PRODUCTS[item];
    const isAustralian = country === 'AU';
    return {
      type: 'WEATHER_LINK',
      item,
      name: `${texts}.title`,
      description: `${texts}.description`,
      price: isAustralian ? prices.AU : prices.DE,
      currency: isAustralian ? undefined : 'weatherStation.sencrop.priceEuro',
    };
  });
}

const getSencropProducts = (): WeatherProduct[] =>
  keysOf(SENCROP_PRODUCTS).map((item) => ({
    type: 'SENCROP',
    item,
    name: `weatherStation.sencrop.summary.${item}.title`,
    description: `weatherStation.sencrop.summary.${item}.shortDescription`,
    price: SENCROP_PRODUCTS[item].price,
    currency: SENCROP_PRODUCTS[item].isYearly
      ? 'weatherStation.sencrop.priceEuroPerYear'
      : 'weatherStation.sencrop.priceEuro',
  }));

/** What a provider sells to a farm, in the order of the list */
export const getWeatherProducts = (type: WeatherStationTypeEnum, country: Country): WeatherProduct[] =>
  ({ WEATHER_LINK: getDavisProducts, SENCROP: getSencropProducts, METOS: () => [] })[type](country);

const SENCROP_ORDER_DEFAULT_LINK = 'https://sencrop.com';

const SENCROP_ORDER_BY_COUNTRY_LINKS: Record<string, string> = {
  DE: 'https://sencrop.com/de',
  CH: 'https://sencrop.com/de',
  AT: 'https://sencrop.com/de',
  ES: 'https://sencrop.com/es',
  FR: 'https://sencrop.com/fr',
  IT: 'https://sencrop.com/it',
  GB: 'https://sencrop.com/uk',
};

/** The maker's shop for a farm */
export const getSencropOrderLink = (country: Country): string =>
  SENCROP_ORDER_BY_COUNTRY_LINKS[country ?? ''] ?? SENCROP_ORDER_DEFAULT_LINK;

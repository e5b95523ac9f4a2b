import { useLocationQuery } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { WEATHER_LINK_PRODUCTS } from './catalogue';
import { Heading, Points, ProductPage } from './ProductPage';

/** A station of Davis, with what there is to know before one orders it */
export function WeatherLinkSummaryScreen({ navigation, route }: ScreenProps<'WeatherLinkSummary'>) {
  const { t } = useIntl();
  const isGerman = useLocationQuery().data?.location?.country === 'DE';
  const { texts, subTitle, prices, germanPagePrice } = WEATHER_LINK_PRODUCTS[route.params.productName];
  const name = t(`${texts}.title`);
  const price = isGerman ? germanPagePrice : prices.AU;
  const list = (part: 'productDetails' | 'howItWorks' | 'contentsDelivery') => (
    <Points title={t(`${texts}.${part}.title`)} text={t(`${texts}.${part}.info`)} bullet="•" />
  );
  return (
    <ProductPage
      title={t('location.farmSettings.weatherStationsMenu.davisWeatherStationTitle')}
      provider="WEATHER_LINK"
      name={name}
      price={price}
      onOrder={() => navigation.navigate('WeatherLinkOrder', { price, weatherStationName: name })}
    >
      <Heading isLarge>{t(`${texts}.description`)}</Heading>
      <Heading>{t(subTitle)}</Heading>
      {list('productDetails')}
      {texts === 'weatherStation.summary.pro' && (
        <Points title={t(`${texts}.diffBasic.title`)} text={t(`${texts}.diffBasic.info`)} bullet="•" />
      )}
      {list('howItWorks')}
      {isGerman && <Heading>{t(`${texts}.netPrice`)}</Heading>}
      {list('contentsDelivery')}
    </ProductPage>
  );
}

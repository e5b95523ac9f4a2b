import { ScrollView, StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { openInAppBrowser } from '@/platform/links';
import { AppText } from '@/ui/AppText';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import { type ScreenProps, useAppNavigation } from '@/ui/navigation';
import { ProviderRow } from '../ProviderRow';
import { getSencropOrderLink, getWeatherProducts, type WeatherProduct } from './catalogue';

/** All that one provider sells to the farm */
export function OrderWeatherProductsScreen({ route }: ScreenProps<'OrderWeatherProducts'>) {
  const { t } = useIntl();
  const { weatherStationType, country } = route.params;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t(`weatherStation.settingsScreen.availableProviders.${weatherStationType}.title`)} />
      <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('weatherStation.orderList.header')}
        </AppText>
        {getWeatherProducts(weatherStationType, country).map((product) => (
          <Product key={product.item} product={product} country={country} />
        ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}

function Product({ product, country }: { product: WeatherProduct; country?: string | null }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const name = t(product.name);
  const price = product.currency ? `${product.price} ${t(product.currency)}` : product.price;
  const open = () =>
    product.type === 'SENCROP'
      ? navigation.navigate('SencropSummary', { itemName: product.item, country })
      : navigation.navigate('WeatherLinkSummary', { productName: product.item });
  const order = () =>
    product.type === 'SENCROP'
      ? void openInAppBrowser(getSencropOrderLink(country)).catch(noop)
      : navigation.navigate('WeatherLinkOrder', { price, weatherStationName: name });
  return (
    <ProviderRow
      type={product.type}
      title={name}
      price={price}
      description={t(product.description)}
      secondary={{ label: t('labels.moreInfo'), onPress: open }}
      primary={{ label: t('labels.order'), onPress: order }}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  title: { marginTop: 24, marginHorizontal: 16, fontSize: 16 },
});

import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { openInAppBrowser } from '@/platform/links';
import {
  LeafcropPicture,
  PackSensorPlusPicture,
  SoilcropPicture,
  WeatherProPicture,
} from '@/ui/brand/illustrations/stations';
import { OutlinedButton } from '@/ui/controls/buttons';
import { type IconProps, OpenInNewIcon } from '@/ui/icons';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_MAIN } from '@/ui/theme';
import { getSencropOrderLink, SENCROP_PRODUCTS, type SencropProduct } from './catalogue';
import { Heading, Points, ProductPage } from './ProductPage';

const PICTURES: Record<SencropProduct, ComponentType<IconProps>> = {
  weatherPro: WeatherProPicture,
  leafcrop: LeafcropPicture,
  packSensorPlus: PackSensorPlusPicture,
  soilcrop: SoilcropPicture,
};

const openPage = (url: string) => void openInAppBrowser(url).catch(noop);

/** Something that Sencrop sells. It is ordered in their own shop. */
export function SencropSummaryScreen({ route }: ScreenProps<'SencropSummary'>) {
  const { t } = useIntl();
  const { itemName, country } = route.params;
  const { price, isYearly, sections, sheets } = SENCROP_PRODUCTS[itemName];
  const unit = isYearly ? 'priceEuroPerYearWithVat' : 'priceEuroWithVat';
  const Picture = PICTURES[itemName];
  return (
    <ProductPage
      title={t('location.farmSettings.weatherStationsMenu.sencrop')}
      provider="SENCROP"
      name={t(`weatherStation.sencrop.summary.${itemName}.title`)}
      price={`${price.replace(',', '.')} ${t(`weatherStation.sencrop.${unit}`)}`}
      onOrder={() => openPage(getSencropOrderLink(country))}
    >
      <View style={styles.picture}>
        <Picture width={250} height={250} />
      </View>
      <Heading isLarge>{t(`weatherStation.sencrop.summary.${itemName}.description`)}</Heading>
      {sections.map((section) => (
        <Points
          key={section}
          title={t(`weatherStation.sencrop.summary.${section}.title`)}
          text={t(`weatherStation.sencrop.summary.${section}.description`)}
          bullet="✓"
        />
      ))}
      {sheets.length > 0 && (
        <View style={styles.sheets}>
          {sheets.map((sheet) => (
            <OutlinedButton
              key={sheet}
              prepend={<OpenInNewIcon width={12} height={12} color={COLOR_MAIN} />}
              onPress={() => openPage(t(`weatherStation.sencrop.summary.${sheet}.link`))}
              style={styles.sheet}
            >
              {t(
                sheet.endsWith('technicalSheetButton')
                  ? 'weatherStation.sencrop.summary.technicalSheetButton'
                  : 'weatherStation.sencrop.summary.productSheetButton',
              )}
            </OutlinedButton>
          ))}
        </View>
      )}
    </ProductPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', borderRadius: 8, overflow: 'hidden' },
  sheets: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  sheet: { gap: 6, marginRight: 0 },
});

import { StyleSheet, View } from 'react-native';
import type { WeatherStationTypeEnum } from '@/core/schema/enums';
import { WEATHER_STATION_ICON } from '@/farm/weather/providers';
import { AppText } from '@/ui/AppText';
import { ActionButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_60, COLOR_MAIN, COLOR_PROMO_40, COLOR_WHITE } from '@/ui/theme';

type Action = { label: string; onPress: () => void };

type ProviderRowProps = {
  type: WeatherStationTypeEnum;
  title: string;
  price?: string;
  description: string;
  secondary?: Action | false | null;
  primary?: Action | null;
};

/** A provider, or something that he sells, and what can be done with it */
export function ProviderRow({ type, title, price, description, secondary, primary }: ProviderRowProps) {
  const Logo = WEATHER_STATION_ICON[type];
  return (
    <>
      <View style={styles.row}>
        <Logo width={44} height={44} />
        <View style={styles.texts}>
          <AppText weight="bold" style={styles.title}>
            {title}
          </AppText>
          {price && (
            <AppText weight="bold" style={styles.price}>
              {price}
            </AppText>
          )}
          <AppText style={styles.description}>{description}</AppText>
          <View style={styles.buttons}>
            {secondary && (
              <ActionButton accessibilityLabel={`${secondary.label} ${title}`} onPress={secondary.onPress}>
                {secondary.label}
              </ActionButton>
            )}
            {primary && (
              <ActionButton
                accessibilityLabel={`${primary.label} ${title}`}
                onPress={primary.onPress}
                style={styles.primary}
                textStyle={styles.primaryLabel}
              >
                {primary.label}
              </ActionButton>
            )}
          </View>
        </View>
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 16 },
  price: { fontSize: 16, color: COLOR_PROMO_40 },
  description: { fontSize: 14, color: COLOR_BLACK_60 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8 },
  primary: { backgroundColor: COLOR_MAIN, borderColor: COLOR_MAIN },
  primaryLabel: { color: COLOR_WHITE },
});

import { StyleSheet, View } from 'react-native';
import type { ReactNode } from 'react';
import type { WeatherStationTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText, type AppTextProps } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import { COLOR_GREEN } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { StationPage } from '../StationPage';

type ProductPageProps = {
  title: string;
  provider: WeatherStationTypeEnum;
  name: string;
  price: string;
  onOrder: () => void;
  children: ReactNode;
};

/** Everything about one product of a provider, with its price and the way to order it on top */
export function ProductPage({ title, provider, name, price, onOrder, children }: ProductPageProps) {
  const { t } = useIntl();
  return (
    <StationPage title={title} provider={provider} heading={name}>
      <View style={styles.offer}>
        <AppText weight="bold" style={styles.price}>
          {price}
        </AppText>
        <AppButton hitSlop={hitSlop(12)} onPress={onOrder}>
          {t('weatherStation.summary.orderBtn')}
        </AppButton>
      </View>
      <Divider />
      {children}
    </StationPage>
  );
}

export const Heading = ({ isLarge, ...rest }: AppTextProps & { isLarge?: boolean }) => (
  <AppText weight="bold" accessibilityRole="header" {...rest} style={isLarge ? styles.large : styles.heading} />
);

/** What the dictionary puts between the points of a list */
const LIST_MARK = ':list_item:';

/** A heading with a list of points under it */
export const Points = ({ title, text, bullet }: { title: string; text: string; bullet: string }) => (
  <View style={styles.points}>
    <Heading>{title}</Heading>
    {text.split(LIST_MARK).map((point) => (
      <View key={point} style={styles.point}>
        <AppText style={styles.bullet}>{bullet}</AppText>
        <AppText style={styles.text}>{point}</AppText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  offer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  price: { flexShrink: 1, fontSize: 18, color: COLOR_GREEN },
  large: { fontSize: 18, lineHeight: 24 },
  heading: { fontSize: 16, lineHeight: 22 },
  points: { gap: 4 },
  point: { flexDirection: 'row' },
  bullet: { width: 24, textAlign: 'center', fontSize: 14, lineHeight: 20 },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
});

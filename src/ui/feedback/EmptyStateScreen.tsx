import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../AppText';
import { OutlinedButton } from '../controls/buttons';
import { ImageCarouselWithParallax } from '../media/Carousel';
import { CenterView } from '../layout';
import { COLOR_MAIN, COLOR_NEUTRAL_20, COLOR_NEUTRAL_40 } from '../theme';

type EmptyStateScreenProps = {
  title?: string;
  description?: string;
  buttonText?: string;
  onPressButton?: () => void;
  images?: ComponentProps<typeof ImageCarouselWithParallax>['items'];
};

/** Welcomes to a tab that has no records yet. Put it into a scrolling view. */
export const EmptyStateScreen = ({
  title,
  description,
  buttonText,
  onPressButton,
  images = [],
}: EmptyStateScreenProps) => (
  <View style={styles.page}>
    <CenterView style={styles.texts}>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.description}>{description}</AppText>
    </CenterView>
    {images.length > 0 && <ImageCarouselWithParallax items={images} />}
    <CenterView style={styles.buttonArea}>
      <OutlinedButton onPress={onPressButton} style={styles.button} textStyle={styles.buttonLabel}>
        {buttonText}
      </OutlinedButton>
    </CenterView>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 24, paddingTop: 24 },
  texts: { marginHorizontal: 16, gap: 20 },
  title: { fontSize: 28, lineHeight: 36, textAlign: 'center', color: COLOR_NEUTRAL_20 },
  description: { fontSize: 16, lineHeight: 21, textAlign: 'center', color: COLOR_NEUTRAL_40 },
  buttonArea: { flexGrow: 1 },
  button: { marginRight: 0, paddingVertical: 12, paddingHorizontal: 16, borderRadius: 8 },
  buttonLabel: { fontSize: 16, lineHeight: 16, color: COLOR_MAIN },
});

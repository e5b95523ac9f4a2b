import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { WelcomeFieldsPicture, WelcomePlanPicture, WelcomeRecordsPicture } from '@/ui/brand/illustrations';
import { Carousel } from '@/ui/media/Carousel';
import { COLOR_WHITE, COLOR_WHITE_20, COLOR_WHITE_70 } from '@/ui/theme';

const SLIDES = [
  { Picture: WelcomeFieldsPicture, texts: 'onboarding.slides.0' },
  { Picture: WelcomePlanPicture, texts: 'onboarding.slides.1' },
  { Picture: WelcomeRecordsPicture, texts: 'onboarding.slides.2' },
] as const;

const DOTS_HEIGHT = 24;

/** What the app is good for, in three pages. They take all the room that there is. */
export function WelcomeSlider() {
  const { t } = useIntl();
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  return (
    <View style={styles.slider} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {width > 0 && (
        // It lies over the measured room: of its own height, that would never shrink when a phone is turned.
        <View style={StyleSheet.absoluteFill}>
          <Carousel
            items={SLIDES}
            width={width}
            dotColors={[COLOR_WHITE_70, COLOR_WHITE_20]}
            renderItem={({ Picture, texts }) => (
              <View style={[styles.slide, { height: height - DOTS_HEIGHT }]}>
                <View style={styles.picture}>
                  <Picture width="100%" height="100%" />
                </View>
                <AppText weight="bold" accessibilityRole="header" style={styles.title}>
                  {t(`${texts}.title`)}
                </AppText>
                <AppText style={styles.description}>{t(`${texts}.description`)}</AppText>
              </View>
            )}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { flex: 1 },
  slide: { paddingHorizontal: 18 },
  picture: { flex: 1, marginHorizontal: -12, marginBottom: 12 },
  title: { fontSize: 32, textAlign: 'center', color: COLOR_WHITE },
  description: {
    alignSelf: 'center',
    maxWidth: 480,
    marginTop: 8,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: COLOR_WHITE,
  },
});

import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { CloseButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { COLOR_BLACK_40, COLOR_WHITE } from '@/ui/theme';
import background from '../../../../assets/images/onboarding-background.jpg';

/** A page over a picture, with a cross that leads away from it */
export const InvitationFrame = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => (
  <View style={styles.page}>
    <StatusBar translucent barStyle="light-content" />
    <Image source={background} contentFit="cover" accessibilityLabel="" style={StyleSheet.absoluteFill} />
    <View style={[StyleSheet.absoluteFill, styles.tint]} />
    <SafeScreenContainer>
      <CloseButton color={COLOR_WHITE} onPress={onClose} style={styles.close} />
      {children}
    </SafeScreenContainer>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  tint: { backgroundColor: COLOR_BLACK_40 },
  close: { alignSelf: 'flex-end', marginTop: 16, marginRight: 8 },
});

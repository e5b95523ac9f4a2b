import { StyleSheet } from 'react-native';
import { noop } from '@/lib/values';
import { openInAppBrowser } from '@/platform/links';
import { AppText } from '@/ui/AppText';
import { COLOR_MAIN } from '@/ui/theme';

/** A page on the web, within a sentence */
export const WebLink = ({ url, children }: { url: string; children: string }) => (
  <>
    {' '}
    <AppText accessibilityRole="link" style={styles.link} onPress={() => void openInAppBrowser(url).catch(noop)}>
      {children}
    </AppText>
  </>
);

const styles = StyleSheet.create({ link: { color: COLOR_MAIN, textDecorationLine: 'underline' } });

import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { AuthProvider, onSignedIn } from '@/core/auth';
import { GraphqlProvider } from '@/core/graphql/GraphqlProvider';
import { TrackRecorderProvider } from '@/core/tracking';
import { IntlProvider } from '@/i18n';
import { onAppStateChange } from '@/platform/appState';
import { marketing } from '@/platform/marketing';
import { CIO_CDP_API_KEY } from '@/platform/settings';
import { supportChat } from '@/platform/supportChat';
import { COLOR_WHITE } from '@/ui/theme';
import { useAppFonts } from '@/ui/theme/useAppFonts';
import { GestureRoot } from '@/ui/touch/GestureRoot';
import { AppLoader } from './AppLoader';
import { askAhead } from './askAhead';

/** `isHeadless`: the system started the app behind, for a push message; then nothing is drawn. */
export function App({ isHeadless = false }: { isHeadless?: boolean }) {
  useEffect(() => {
    supportChat.hideInAppMessages();
    if (CIO_CDP_API_KEY) marketing.start(CIO_CDP_API_KEY);
    return onAppStateChange((state) => {
      if (state === 'active') supportChat.handlePushMessage();
    });
  }, []);
  return isHeadless ? null : <VisibleApp />;
}

function VisibleApp() {
  const canDrawTexts = useAppFonts();
  useEffect(() => onSignedIn(askAhead), []);
  return (
    // Hidden, not absent, while the fonts load: the sign-in and the first answers don't wait for them.
    <GestureRoot style={[styles.app, !canDrawTexts && styles.hidden]}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <IntlProvider>
          <GraphqlProvider>
            <TrackRecorderProvider>
              <AuthProvider>
                <AppLoader />
              </AuthProvider>
            </TrackRecorderProvider>
          </GraphqlProvider>
        </IntlProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: COLOR_WHITE }, hidden: { opacity: 0 } });

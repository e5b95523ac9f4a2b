import type { PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { IntlProvider } from '@/i18n';

const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

/** What dialogs and texts need around them in a test. */
export const TestRoom = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={METRICS}>
    <IntlProvider>{children}</IntlProvider>
  </SafeAreaProvider>
);

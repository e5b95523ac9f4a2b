import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { press } from '@/lib/testing/press';
import { IntlProvider } from '@/i18n';
import { ScreenFailure } from './ScreenFailure';

test('a screen that fails says so, and can be tried again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let isBroken = true;
  const Notes = () => {
    if (isBroken) throw new Error('A note without an author');
    return <Text>Notes</Text>;
  };
  const none = { top: 0, right: 0, bottom: 0, left: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 390, height: 844 }, insets: none }}>
      <IntlProvider>
        <ScreenFailure>
          <Notes />
        </ScreenFailure>
      </IntlProvider>
    </SafeAreaProvider>,
  );
  isBroken = false;
  await press('Retry');
  expect(await screen.findByText('Notes')).toBeTruthy();
});

import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { AppText } from '../AppText';
import { OverlayModal } from './OverlayModal';

test('only a tap beside the card and the back action ask to close', () => {
  const close = vi.fn();
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <OverlayModal visible title="Finish the job?" onRequestClose={close}>
        <AppText>The track ends here.</AppText>
      </OverlayModal>
    </SafeAreaInsetsContext>,
  );
  fireEvent.click(screen.getByText('The track ends here.'));
  fireEvent.click(screen.getByText('Finish the job?'));
  const page = vi.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(664);
  vi.stubGlobal('visualViewport', { width: 390, height: 328 });
  fireEvent.click(screen.getByTestId('backdrop')); // puts a phone's keyboard away
  expect(close).not.toHaveBeenCalled();
  vi.unstubAllGlobals();
  page.mockRestore();
  fireEvent.click(screen.getByTestId('backdrop'));
  expect(close).toHaveBeenCalledOnce();
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(close).toHaveBeenCalledTimes(2);
});

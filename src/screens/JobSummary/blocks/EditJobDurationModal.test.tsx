import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { EditJobDurationModal } from './EditJobDurationModal';

test('hours that are no number hold the duration up', () => {
  const update = vi.fn();
  const close = vi.fn();
  const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <EditJobDurationModal visible duration={60} updateJobDuration={update} closeJobDurationModal={close} />
    </SafeAreaProvider>,
  );
  const type = (value: string) => fireEvent.change(screen.getByLabelText('Hours'), { target: { value } });
  const submit = () => fireEvent.click(screen.getByText('Submit'));
  type('abc');
  submit();
  expect(update).not.toHaveBeenCalled();
  type('1,5');
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(close).toHaveBeenCalledOnce();
  submit();
  expect(update).toHaveBeenCalledExactlyOnceWith(5460);
});

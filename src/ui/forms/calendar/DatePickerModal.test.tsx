import { fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppButton } from '../../controls/buttons';
import { CalendarField } from './CalendarField';
import { DatePickerModal, type DatePickerModalProps } from './DatePickerModal';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 4, 15), toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

function open(props: Partial<DatePickerModalProps> = {}) {
  const onSubmit = vi.fn();
  const draw = (visible: boolean) => (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <DatePickerModal
        visible={visible}
        animationType="none"
        onRequestClose={vi.fn()}
        onSubmit={onSubmit}
        renderFooter={(submit) => <AppButton onPress={submit}>Select</AppButton>}
        {...props}
      />
    </SafeAreaProvider>
  );
  const { rerender } = render(draw(true));
  return { onSubmit, show: (visible: boolean) => rerender(draw(visible)) };
}
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

test('starts today, later at the day picked last', () => {
  const { onSubmit, show } = open();
  press('Select');
  press('3 May 2024');
  press('Select');
  show(false);
  show(true);
  press('Select');
  expect(onSubmit.mock.calls.flat()).toEqual(['2024-05-15', '2024-05-03', '2024-05-03']);
});

test('starts at the given day each time it opens', () => {
  const initialDates = { startDate: '2024-05-08', endDate: null };
  const { onSubmit, show } = open({ calendarProps: { initialDates } });
  press('3 May 2024');
  show(false);
  show(true);
  press('Select');
  expect(onSubmit.mock.calls.flat()).toEqual(['2024-05-08']);
});

test('in a form that was left open overnight, the new day can be picked at once', () => {
  const onChange = vi.fn();
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <CalendarField label="Date" value="2024-05-15" onChange={onChange} />
    </SafeAreaProvider>,
  );
  vi.setSystemTime(new Date(2024, 4, 16));
  fireEvent.click(screen.getByText('15/05/2024'));
  press('16 May 2024');
  press('Select');
  expect(onChange).toHaveBeenCalledExactlyOnceWith('2024-05-16');
});

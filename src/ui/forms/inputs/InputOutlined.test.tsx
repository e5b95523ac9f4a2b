import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { deliverPendingReports } from './delayedReports';
import { InputOutlined, type InputOutlinedProps } from './InputOutlined';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const onChangeText = vi.fn();

function openAmount(props?: InputOutlinedProps) {
  onChangeText.mockReset();
  const Amount = () => {
    const [value, setValue] = useState('');
    onChangeText.mockImplementation(setValue);
    return <InputOutlined label="Amount" withDebounce value={value} onChangeText={onChangeText} {...props} />;
  };
  const { unmount } = render(<Amount />);
  const input = screen.getByLabelText<HTMLInputElement>('Amount');
  const type = (text: string) => fireEvent.change(input, { target: { value: text } });
  return { input, type, unmount };
}

test('a pause in typing reports the whole text once', () => {
  const { type, input } = openAmount();
  expect(onChangeText.mock.calls).toEqual([['']]);
  type('1');
  vi.advanceTimersByTime(299);
  type('12');
  vi.advanceTimersByTime(299);
  expect(onChangeText).toHaveBeenCalledOnce();
  expect(input.value).toBe('12');
  vi.advanceTimersByTime(1);
  expect(onChangeText.mock.calls).toEqual([[''], ['12']]);
});

test.each([
  ['saving', () => deliverPendingReports()],
  ['leaving the field', ({ input }: ReturnType<typeof openAmount>) => fireEvent.blur(input)],
  ['the return key', ({ input }: ReturnType<typeof openAmount>) => fireEvent.keyDown(input, { key: 'Enter' })],
  ['closing the screen', ({ unmount }: ReturnType<typeof openAmount>) => unmount()],
])('%s reports what was typed a moment ago, once', (_, leave) => {
  const amount = openAmount();
  amount.type('1000');
  leave(amount);
  expect(onChangeText).toHaveBeenLastCalledWith('1000');
  vi.runAllTimers();
  expect(onChangeText).toHaveBeenCalledTimes(2);
});

test('the placeholder waits until the label has made room', () => {
  const { input } = openAmount({ placeholder: 'In kg' });
  expect(input.placeholder).toBe('');
  fireEvent.focus(input);
  expect(input.placeholder).toBe('In kg');
});

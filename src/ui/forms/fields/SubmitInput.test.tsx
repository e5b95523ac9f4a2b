import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { SubmitInput } from './SubmitInput';

test('a text is added once, however often the button is pressed, and can be tried again after a failure', async () => {
  let fail = (_reason: unknown) => {};
  const onSubmit = vi.fn(() => new Promise((_, reject) => (fail = reject)));
  const input = (value: string, error = false) => (
    <SubmitInput value={value} onChange={() => {}} onSubmit={onSubmit} error={error} errorText="It exists" />
  );
  const { rerender } = render(input('  '));
  const pressReturn = () => fireEvent.keyDown(screen.getByTestId('submitInput'), { key: 'Enter' });
  pressReturn();
  rerender(input('Frost', true));
  pressReturn();
  expect(onSubmit).not.toHaveBeenCalled();
  expect(screen.getByText('It exists')).toBeTruthy();

  rerender(input('Frost'));
  const button = screen.getByTestId('submitButton');
  act(() => {
    button.click();
    button.click();
  });
  expect(onSubmit).toHaveBeenCalledOnce();
  await act(async () => fail(new Error('No signal')));
  fireEvent.click(button);
  expect(onSubmit).toHaveBeenCalledTimes(2);
});

import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AddButton } from '../controls/buttons';
import { InputOutlined } from './inputs/InputOutlined';
import { MarkedArea } from './MarkedArea';

test('what adds a missing thing is marked like an empty input, without a second frame around it', () => {
  const show = (isMissing: boolean) => (
    <MarkedArea testID="area" name="Cause" isMissing={isMissing}>
      <AddButton>Cause</AddButton>
      <InputOutlined accessibilityLabel="Amount" required />
    </MarkedArea>
  );
  const getLook = (element: Element) => {
    const { borderTopColor, backgroundColor } = getComputedStyle(element);
    return { borderTopColor, backgroundColor };
  };
  const { rerender } = render(show(true));
  const button = screen.getByRole('button', { name: 'Cause' });
  const input = screen.getByLabelText('Amount').parentElement!;
  expect(getLook(button)).toEqual(getLook(input));
  expect(getComputedStyle(screen.getByTestId('area')).borderTopWidth).toMatch(/^(0px)?$/);
  rerender(show(false));
  expect(getLook(button)).not.toEqual(getLook(input));
});

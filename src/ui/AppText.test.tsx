import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { translatePage } from '@/lib/testing/translatePage';
import { AppText } from './AppText';

test('no line ends within a number, or before its unit', () => {
  const { container } = render(
    <AppText>
      Water <AppText weight="bold">12 500 l</AppText>, {'1 234 567.25 kg'} in 3 tanks by 24 12 2026
    </AppText>,
  );
  expect(container.textContent).toBe(
    'Water 12\u00a0500\u00a0l, 1\u00a0234\u00a0567.25\u00a0kg in 3 tanks by 24 12 2026',
  );
});

test('a figure changes also where the browser has translated the page, and has put texts of its own in the place of these', () => {
  const write = (amount: number) => (
    <AppText>
      Tank ({amount}){' '}
      {amount > 2 && (
        <>
          <AppText>much:</AppText> {amount}
        </>
      )}
    </AppText>
  );
  const { container, rerender } = render(write(1));
  for (const [amount, text] of [
    [2, 'Tank (2) '],
    [3, 'Tank (3) much: 3'],
    [4, 'Tank (4) much: 4'],
    [1, 'Tank (1) '],
  ] as const) {
    translatePage();
    rerender(write(amount));
    expect(container.textContent).toBe(text);
  }
});

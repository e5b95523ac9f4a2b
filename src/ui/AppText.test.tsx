import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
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
      Tank ({amount}) {amount > 2 && <AppText>much</AppText>}
    </AppText>
  );
  const { container, rerender } = render(write(1));
  const translate = () => {
    const texts = document.createTreeWalker(container, NodeFilter.SHOW_TEXT);
    const found: Text[] = [];
    while (texts.nextNode()) found.push(texts.currentNode as Text);
    for (const text of found)
      text.replaceWith(Object.assign(document.createElement('font'), { textContent: text.data }));
  };
  for (const [amount, text] of [
    [2, 'Tank (2) '],
    [3, 'Tank (3) much'],
    [4, 'Tank (4) much'],
    [1, 'Tank (1) '],
  ] as const) {
    translate();
    rerender(write(amount));
    expect(container.textContent).toBe(text);
  }
});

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

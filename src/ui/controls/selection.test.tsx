import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Checkbox } from './selection';

test('an empty box holds no tick, not even a white one: it shows where a browser darkens the page', () => {
  const hasTick = (checked: boolean) => render(<Checkbox checked={checked} />).container.querySelector('svg') !== null;
  expect([false, true].map(hasTick)).toEqual([false, true]);
});

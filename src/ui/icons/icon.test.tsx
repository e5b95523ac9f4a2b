import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  CheckCircleIcon,
  CloseIcon,
  InfoIcon,
  InventoryIcon,
  type Icon,
  type IconProps,
  PlusIcon,
  PrintIcon,
  SearchIcon,
  TankMixIcon,
} from './index';

const draw = (Icon: Icon, props: IconProps) => {
  const surface = render(<Icon {...props} />).container.querySelector('svg')!;
  return { surface, shape: surface.querySelector('path')! };
};

const MAIN = 'rgba(202, 80, 40, 1)';
test.each<[string, Icon, IconProps, string]>([
  ['takes the colour given', TankMixIcon, { color: 'red' }, 'red'],
  ['has one of its own without it', TankMixIcon, { color: '' }, '#000'],
  ['follows the current colour', CheckCircleIcon, { color: 'red' }, 'currentColor'],
  ['keeps a fixed colour', PlusIcon, { color: 'red' }, MAIN],
  ['keeps it against a colour, but not against a fill', PrintIcon, { color: 'red' }, MAIN],
  ['takes the fill', PrintIcon, { fill: 'red' }, 'red'],
])('an icon %s', (_, Icon, props, expected) => {
  expect(draw(Icon, props).shape.getAttribute('stroke')).toBe(expected);
});

test('callers resize and crop an icon', () => {
  const { surface } = draw(InventoryIcon, { width: 24, height: 27, viewBox: '3 3 18 18' });
  expect(surface.getAttribute('viewBox')).toBe('3 3 18 18');
  expect(surface.getAttribute('height')).toBe('27');
  expect(draw(SearchIcon, { width: 14, height: 14 }).surface.getAttribute('viewBox')).toBe('0 0 20 20');
});

test('a close mark never loses its lines', () => {
  expect(draw(CloseIcon, { strokeWidth: 0 }).shape.getAttribute('stroke-width')).toBe('2');
  expect(draw(CloseIcon, { strokeWidth: 3 }).shape.getAttribute('stroke-width')).toBe('3');
  expect(draw(InfoIcon, { strokeWidth: 0 }).shape.getAttribute('stroke-width')).toBe('0');
});

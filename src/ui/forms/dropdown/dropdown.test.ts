import { expect, test } from 'vitest';
import { getAnchor, getDropdownDimensions } from './layout';
import { dropdownReducer, initialDropdownState, type DropdownOption } from './state';

const phone = { width: 390, height: 844 };

test('a menu too long for both sides of its button takes the larger one', () => {
  const sideways = { width: 844, height: 390 };
  const size = getDropdownDimensions(9);
  const box = { left: 20, width: 40, height: 40 };
  expect(getAnchor({ ...box, top: 56 }, size, sideways)).toMatchObject({ top: 96 });
  expect(getAnchor({ ...box, top: 300 }, size, sideways)).toMatchObject({ bottom: 90 });
});

test.each([
  ['below, from the left edge', { top: 100, left: 20 }, { top: 140, left: 20 }],
  ['an exact fit stays left and below', { top: 684, left: 266 }, { top: 724, left: 266 }],
  ['one too far right ends at its right edge', { top: 100, left: 267 }, { top: 140, right: 83 }],
  ['one too low opens above', { top: 685, left: 20 }, { bottom: 159, left: 20 }],
])('%s', (_, place, expected) => {
  const size = getDropdownDimensions(3);
  expect(getAnchor({ ...place, width: 40, height: 40 }, size, phone)).toEqual({ ...expected, width: 124 });
});

const menuOf = (record: string): DropdownOption[] => [{ label: `Delete ${record}`, pressHandler: () => {} }];

test('a menu is kept up to date by the button that opened it alone', () => {
  const [items, fresh] = [menuOf('Anna'), menuOf('Anna Maria')];
  const open = dropdownReducer(initialDropdownState, { ...initialDropdownState, type: 'open', opener: 'a', items });
  expect(open).toMatchObject({ visible: true, items });
  expect(dropdownReducer(open, { type: 'update', opener: 'b', items: menuOf('Ben') })).toBe(open);
  expect(dropdownReducer(open, { type: 'update', opener: 'a', items: fresh }).items).toBe(fresh);
  const closed = dropdownReducer(open, { type: 'hide' });
  expect(dropdownReducer(closed, { type: 'update', opener: 'a', items: fresh })).toBe(closed);
});

test('hiding drops custom content and keeps rows and place', () => {
  const shown = { ...initialDropdownState, visible: true, items: menuOf('a'), content: {} as never };
  expect(dropdownReducer(shown, { type: 'hide' })).toEqual({ ...shown, visible: false, content: null });
});

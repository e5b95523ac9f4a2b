import { render } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { KeyboardFreeArea } from './keyboard';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test.each([
  { of: 'a phone', page: [390, 664], seen: [390, 664], scale: 1, keyboard: 0 },
  { of: 'a phone with its keyboard', page: [390, 664], seen: [390, 328], scale: 1, keyboard: 336 },
  { of: 'a page that two fingers have enlarged', page: [390, 664], seen: [195, 332], scale: 2, keyboard: 0 },
  { of: 'the same with its keyboard', page: [390, 664], seen: [195, 164], scale: 2, keyboard: 336 },
  { of: 'an iPhone with larger texts', page: [260, 443], seen: [260, 219], scale: 1.5, keyboard: 224 },
  { of: 'the page for computers on a phone', page: [981, 2177], seen: [980, 2176], scale: 0.42, keyboard: 0 },
])('a form on $of ends at the top of the keyboard', ({ page, seen, scale, keyboard }) => {
  vi.spyOn(document.documentElement, 'clientWidth', 'get').mockReturnValue(page[0]);
  vi.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(page[1]);
  vi.stubGlobal('visualViewport', Object.assign(new EventTarget(), { width: seen[0], height: seen[1], scale }));
  const { container } = render(<KeyboardFreeArea />);
  expect(Number.parseFloat((container.firstChild as HTMLElement).style.paddingBottom)).toBe(keyboard);
});

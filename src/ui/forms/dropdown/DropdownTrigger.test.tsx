import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { DropdownProvider } from './DropdownProvider';
import { DropdownTrigger } from './DropdownTrigger';
import type { DropdownOption, MenuOption } from './state';

const Rows = ({ menus }: { menus: Record<string, MenuOption[]> }) => (
  <DropdownProvider>
    {Object.entries(menus).map(([name, options]) => (
      <DropdownTrigger key={name} accessibilityLabel={name} options={options} />
    ))}
  </DropdownProvider>
);
const menuOf = (record: string): DropdownOption[] => [{ label: `Delete ${record}`, pressHandler: () => {} }];
const getRows = () => screen.queryAllByRole('menuitem').map((row) => row.textContent);

test('a reload behind an open menu changes that menu alone', async () => {
  const menus = { Anna: menuOf('Anna'), Ben: menuOf('Ben') };
  const { rerender } = render(<Rows menus={menus} />);
  fireEvent.click(screen.getByLabelText('Anna'));
  await waitFor(() => expect(getRows()).toEqual(['Delete Anna']));
  rerender(<Rows menus={{ ...menus, Ben: menuOf('Benjamin') }} />);
  expect(getRows()).toEqual(['Delete Anna']);
  rerender(<Rows menus={{ ...menus, Anna: menuOf('Anna Maria') }} />);
  await waitFor(() => expect(getRows()).toEqual(['Delete Anna Maria']));
});

test('a row that is pressed twice before the menu is gone was chosen once', async () => {
  const onChoose = vi.fn();
  render(<Rows menus={{ Anna: [{ label: 'Delete', onChoose }] }} />);
  fireEvent.click(screen.getByLabelText('Anna'));
  const row = await screen.findByRole('menuitem');
  act(() => [1, 2].forEach(() => row.click()));
  await waitFor(() => expect(onChoose).toHaveBeenCalled());
  await new Promise((resolve) => void setTimeout(resolve, 50));
  expect(onChoose).toHaveBeenCalledOnce();
});

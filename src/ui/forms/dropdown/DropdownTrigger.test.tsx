import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { DropdownProvider } from './DropdownProvider';
import { DropdownTrigger } from './DropdownTrigger';
import type { DropdownOption } from './state';

const Rows = ({ menus }: { menus: Record<string, DropdownOption[]> }) => (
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

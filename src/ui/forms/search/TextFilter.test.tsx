import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { noop } from '@/lib/values';
import { TextFilter } from './TextFilter';

test.each([
  ['Search fields', 200],
  ['Rechercher des parcelles', 246],
])('the open field has room for "%s" beside its cross', async (placeholder, width) => {
  const { container } = render(<TextFilter placeholder={placeholder} onChange={noop} />);
  screen.getByRole('button', { name: placeholder }).click();
  await screen.findByPlaceholderText(placeholder);
  await vi.waitFor(() => expect(container.querySelector(`[style*="width: ${width}px"]`)).not.toBeNull());
});

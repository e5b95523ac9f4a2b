import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { AppText } from '../AppText';
import { BottomSheetModal } from './BottomSheetModal';

test.each(['Close', 'Escape', 'caller'])('a sheet closed by %s is gone, tells so, and opens again', async (way) => {
  const onClose = vi.fn();
  function Page() {
    const [isOpen, setOpen] = useState(false);
    return (
      <>
        <AppText onPress={() => setOpen(!isOpen)}>Toggle</AppText>
        <BottomSheetModal
          isOpen={isOpen}
          showCloseButton
          onClose={() => {
            setOpen(false);
            onClose();
          }}
        >
          <AppText>Products</AppText>
        </BottomSheetModal>
      </>
    );
  }
  render(<Page />);
  expect(screen.queryByText('Products')).toBeNull();
  expect(onClose).not.toHaveBeenCalled();
  for (let round = 1; round <= 2; round++) {
    onClose.mockClear();
    fireEvent.click(screen.getByText('Toggle'));
    await screen.findByText('Products');
    if (way === 'Close') fireEvent.click(screen.getByLabelText('Close'));
    if (way === 'Escape') fireEvent.keyUp(document, { key: 'Escape' });
    if (way === 'caller') fireEvent.click(screen.getByText('Toggle'));
    await waitFor(() => expect(screen.queryByText('Products')).toBeNull());
    expect(onClose).toHaveBeenCalled();
  }
});

import { fireEvent, screen, waitFor } from '@testing-library/react';

/** Presses what the text stands on, once it can be pressed: a person, too, waits while a button is busy. */
export async function press(text: string | RegExp): Promise<void> {
  const element = await waitFor(() => {
    const found = screen.getByText(text);
    if (found.closest('[aria-disabled="true"], :disabled')) throw new Error(`${text} can't be pressed yet`);
    return found;
  });
  fireEvent.click(element);
}

import { fireEvent, render, screen, waitFor } from '@testing-library/react';

/** Whether a button, or what stands on one, can't be used yet. A grey one may take a press all the same, to say why. */
export const isGrey = (element: Element): boolean => element.closest('[aria-disabled="true"], :disabled') !== null;

/**
 * Presses what may just have been drawn. A button that was grey takes presses only once the effects of that drawing have
 * run, which a busy machine does later. React runs them before it draws anything else.
 */
export function click(element: Element): void {
  render(null, { container: document.createElement('div') });
  fireEvent.click(element);
}

/** Presses what the text stands on, once it can be pressed: a person, too, waits while a button is busy. */
export async function press(text: string | RegExp): Promise<void> {
  const element = await waitFor(() => {
    const found = screen.getByText(text);
    if (isGrey(found)) throw new Error(`${text} can't be pressed yet`);
    return found;
  });
  click(element);
}

import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState, type ComponentProps } from 'react';
import { expect, test } from 'vitest';
import { AppText } from '../AppText';
import { TestRoom } from '../forms/TestRoom';
import { lazyPiece } from '../lazyPiece';
import { WaitingLayer } from './WaitingLayer';
import { WindowLayer } from './WindowLayer';

test('a dialog that is long on its way can be called off, and does not open over what is in front by then', async () => {
  let arrive!: () => void;
  const signal = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const Dialog = lazyPiece(async () => {
    await signal;
    return (props: ComponentProps<typeof WindowLayer>) => (
      <WindowLayer {...props}>
        <AppText>Farms</AppText>
      </WindowLayer>
    );
  }, WaitingLayer);
  function Page() {
    const [isOpen, setOpen] = useState(false);
    return (
      <>
        <button onClick={() => setOpen(true)}>Switch</button>
        <Dialog visible={isOpen} onRequestClose={() => setOpen(false)} />
      </>
    );
  }
  render(<Page />, { wrapper: TestRoom });
  fireEvent.click(screen.getByText('Switch'));
  await screen.findByText('Loading...');
  fireEvent.keyUp(document, { key: 'Escape' });
  await act(async () => arrive());
  expect(screen.queryByText('Farms')).toBeNull();
  fireEvent.click(screen.getByText('Switch'));
  await screen.findByText('Farms');
});

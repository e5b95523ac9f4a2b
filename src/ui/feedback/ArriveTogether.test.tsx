import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { ArriveTogether, useArrival } from './ArriveTogether';

test('a page shows once its last part has come, and stays whatever is asked for then', () => {
  let arrive: (part: 'amounts' | 'warnings' | null) => void;
  function Parts() {
    const [awaited, setAwaited] = useState<'amounts' | 'warnings' | null>('amounts');
    arrive = setAwaited;
    useArrival(awaited === 'amounts');
    useArrival(awaited === 'warnings');
    return <Text>Comment</Text>;
  }
  render(
    <ArriveTogether>
      <Parts />
    </ArriveTogether>,
  );
  const isShown = () => screen.getByText('Comment').closest('[inert]') === null;
  expect(isShown()).toBe(false);
  act(() => arrive('warnings')); // asked for with the amounts
  expect(isShown()).toBe(false);
  act(() => arrive(null));
  expect(isShown()).toBe(true);
  act(() => arrive('amounts'));
  expect(isShown()).toBe(true);
});

import { render, screen } from '@testing-library/react';
import { useLayoutEffect, useState } from 'react';
import { Pressable, Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { noop } from '../values';
import { click, isGrey } from './press';

test('a button that has just turned from grey takes the press, however busy the machine is', async () => {
  const onPress = vi.fn();
  let [save, tellDrawn] = [noop, noop];
  const drawn = new Promise<void>((resolve) => (tellDrawn = resolve));
  function Form() {
    const [isSaving, setSaving] = useState(true);
    save = () => setSaving(false);
    useLayoutEffect(() => {
      if (isSaving) return;
      const end = performance.now() + 20; // React leaves the effects for its next turn
      while (performance.now() < end);
      tellDrawn();
    }, [isSaving]);
    return (
      <Pressable accessibilityRole="button" disabled={isSaving} onPress={onPress}>
        <Text>Save</Text>
      </Pressable>
    );
  }
  render(<Form />);
  const button = screen.getByText('Save');
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }); // as while a test waits
  save();
  await drawn;
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  expect(isGrey(button)).toBe(false);
  click(button);
  expect(onPress).toHaveBeenCalledOnce();
});

import { fireEvent, render, screen } from '@testing-library/react';
import { createRef, useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { InputHelper } from './InputHelper';
import { InputOutlined } from './InputOutlined';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const scrollRef = createRef<ScrollView>();

function Form({ names = ['a', 'b', 'c'] }) {
  const [helper] = useState(() => new InputHelper(names));
  useLayoutEffect(() => helper.setScrollViewRef(scrollRef), [helper]);
  return (
    <ScrollView ref={scrollRef}>
      {['a', 'b', 'c'].map((name) => (
        <View key={name} {...helper.getWrapperProps(name)}>
          <InputOutlined label={name} {...helper.getInputProps(name, name !== 'b')} />
        </View>
      ))}
    </ScrollView>
  );
}
const pressReturn = (label: string) => fireEvent.keyDown(screen.getByLabelText(label), { key: 'Enter' });

test('the return key leads to the next input that is chained', () => {
  render(<Form />);
  screen.getByLabelText('a').focus();
  pressReturn('a');
  expect(document.activeElement).toBe(screen.getByLabelText('b'));
  pressReturn('b');
  vi.runAllTimers();
  expect(document.activeElement).toBe(document.body);
});

test('a focused input is scrolled to once the keyboard has opened, one unknown to the form is not', () => {
  render(<Form names={['a', 'b']} />);
  const scrollTo = vi.spyOn(scrollRef.current!, 'scrollTo');
  screen.getByLabelText('c').focus();
  vi.advanceTimersByTime(1000);
  expect(scrollTo).not.toHaveBeenCalled();
  screen.getByLabelText('b').focus();
  vi.advanceTimersByTime(749);
  expect(scrollTo).not.toHaveBeenCalled();
  vi.advanceTimersByTime(10);
  expect(scrollTo).toHaveBeenCalledWith({ y: 0, animated: true });
});

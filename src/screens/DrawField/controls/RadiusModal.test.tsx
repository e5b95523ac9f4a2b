import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, test } from 'vitest';
import { LocationContext, type LocationContextValue } from '@/core/currentFarm';
import { useCircleFieldStore } from '@/farm/fieldDrawing';
import { noop } from '@/lib/values';
import { RadiusModal } from './RadiusModal';

const farmInFeet = { userLocation: { isImperialUnitSystem: true } } as LocationContextValue;
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
const circle = useCircleFieldStore.getState;

function open(radius: number) {
  circle().setRadius(radius);
  circle().setIsCircleDrawingCompleted(true);
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <LocationContext value={farmInFeet}>
        <RadiusModal visible close={noop} />
      </LocationContext>
    </SafeAreaProvider>,
  );
  return screen.getByRole<HTMLInputElement>('textbox');
}
const save = () => screen.getByText('Save').click();

beforeEach(() => circle().resetStore());

test('to open the dialog and save it changes nothing, though feet are shown rounded', () => {
  expect(open(2000).value).toBe('6561.7');
  save();
  expect(circle()).toMatchObject({ radius: 2000, history: [] });
});

test('typed feet are stored as metres, and shown again as typed', () => {
  fireEvent.change(open(50), { target: { value: '100' } });
  save();
  expect(circle()).toMatchObject({ radius: 30.48, history: [{ radius: 30.48 }] });
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('100');
});

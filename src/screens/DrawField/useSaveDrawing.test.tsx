import { act, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import {
  DrawingStateEnum,
  PolygonTypeEnum,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '@/farm/fieldDrawing';
import type { ScreenProps } from '@/ui/navigation';
import { useScreenRest } from '@/ui/savingScreen';
import { completeParams, type DrawFieldParams } from './params';
import { useSaveDrawing } from './useSaveDrawing';

/** The header's button alone: the map needs a real browser. */
function SaveButton({ route }: ScreenProps<'DrawField'>) {
  const submit = useSaveDrawing(completeParams(route.params));
  const isSaving = useScreenRest();
  return (
    <button disabled={!submit || isSaving} onClick={submit}>
      Save
    </button>
  );
}
async function open(params?: DrawFieldParams) {
  const { went } = openScreen(SaveButton, params);
  return { went, button: (await screen.findByText('Save')) as HTMLButtonElement };
}
const map = useDrawFieldStore.getState();
const [a, b, c] = [0, 0.001, 0.002].map((longitude) => ({ latitude: longitude ** 2 * 100, longitude }));

beforeEach(() => {
  map.resetStore();
  useShapeFieldStore.getState().resetStore();
});

test('picked fields are handed over once, however often one presses', async () => {
  map.setPolygonType(PolygonTypeEnum.Fields);
  let finish = () => {};
  const onFieldsSave = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  const { button } = await open({ onFieldsSave });
  expect(button.disabled).toBe(true);
  act(() => ['7', '3', '7', '7'].forEach(map.setSelectedFields));
  act(() => {
    button.click();
    button.click();
  });
  expect(button.disabled).toBe(true);
  act(finish);
  await waitFor(() => expect(button.disabled).toBe(false));
  expect(onFieldsSave.mock.calls).toEqual([[['3', '7']]]);
});

test('picked fields that nobody takes leave nothing to press', async () => {
  map.setPolygonType(PolygonTypeEnum.Fields);
  const { button } = await open();
  act(() => map.setSelectedFields('7'));
  expect(button.disabled).toBe(true);
});

test('a finished outline goes to whoever asked for it, or on to the next step', async () => {
  const onGeometrySave = vi.fn(() => Promise.resolve());
  const editor = await open({ onGeometrySave });
  act(() => [a, b, c].forEach(useShapeFieldStore.getState().addPointToPolygon));
  expect(editor.button.disabled).toBe(true);
  act(() => useShapeFieldStore.getState().setDrawingState(DrawingStateEnum.COMPLETE));
  editor.button.click();
  expect(onGeometrySave).toHaveBeenCalledExactlyOnceWith({ polygon: [a, b, c, a], circle: null });
  await waitFor(() => expect(editor.button.disabled).toBe(false));
  expect(editor.went).toEqual([]);
});

test('a circle of a new field is handed on with what is to happen in the end', async () => {
  map.setPolygonType(PolygonTypeEnum.Circle);
  const onDone = () => {};
  const { button, went } = await open({ onDone });
  act(() => {
    useCircleFieldStore.getState().setCenter(a);
    useCircleFieldStore.getState().setRadius(50);
    useCircleFieldStore.getState().setIsCircleDrawingCompleted(true);
  });
  button.click();
  const outline = { polygon: null, circle: { center: a, radius: 50 } };
  expect(went).toEqual([['EnterFieldName', { ...outline, recordKey: expect.any(String), onDone }]]);
});

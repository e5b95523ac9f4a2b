import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test } from 'vitest';
import { press } from '@/lib/testing/press';
import { openFarm } from '@/core/testing/openFarm';
import { DropdownProvider } from '@/ui/forms/dropdown/DropdownProvider';
import type { Field } from '../fields/types';
import { makeCategory, makeField, makeVariety } from '../fields/testing/makeField';
import { MAP_SETTINGS } from '../../../backend/features/farms';
import { FieldFilter } from './FieldFilter';
import { useFieldFilter } from './useFieldFilter';

const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
/** Fields with the names that their crops have in the app's language */
const grow = (crops: Record<string, string>) =>
  Object.entries(crops).map(([id, localizedName]) => {
    const varietyCategory = makeCategory(id, { localizedName });
    return makeField({ id, name: `${id} field`, varieties: [makeVariety(id, { varietyCategory })] });
  });

function FilteredList({ fields }: { fields: Field[] }) {
  const { shown, filter } = useFieldFilter(fields);
  return (
    <>
      <FieldFilter {...filter} />
      {shown.map(({ id, name }) => (
        <p key={id}>{name}</p>
      ))}
    </>
  );
}
function open() {
  const { Providers, ...farm } = openFarm();
  const draw = (crops: Record<string, string>) => (
    <SafeAreaProvider initialMetrics={METRICS}>
      <Providers>
        <DropdownProvider>
          <FilteredList fields={grow(crops)} />
        </DropdownProvider>
      </Providers>
    </SafeAreaProvider>
  );
  const { rerender } = render(draw({ Apple: 'Apple', Cherry: 'Cherry' }));
  return { ...farm, draw: (crops: Record<string, string>) => rerender(draw(crops)) };
}

test('leaves all fields at first, then those of the chosen crop, whatever language names it', async () => {
  const { draw } = open();
  await screen.findByText('Apple field');
  fireEvent.click(screen.getByText('Category'));
  await press('Cherry');
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(screen.queryByText('Apple field')).toBeNull());
  screen.getByText('Cherry field');
  draw({ Apple: 'Manzana', Cherry: 'Cereza' });
  screen.getByText('Cherry field');
  expect(screen.queryByText('Apple field')).toBeNull();
  expect(screen.getByTestId('filterPicker').textContent).toBe('Cereza');
});

test('the search can be typed into while the bar still makes room for it', async () => {
  open();
  fireEvent.click(await screen.findByLabelText('Search fields'));
  const search = await screen.findByPlaceholderText('Search fields');
  search.focus();
  for (let bar = search.parentElement; bar; bar = bar.parentElement) fireEvent.scroll(bar);
  expect(document.activeElement).toBe(search);
});

test('a layer switched off stays off on the server, or comes back with a message', async () => {
  const { line, store } = open();
  fireEvent.click(await screen.findByLabelText('Monitoring, Hazards'));
  await press('Hazards');
  const [setting] = await waitFor(() => {
    const held = store.find(MAP_SETTINGS, {});
    expect(held).toHaveLength(1);
    return held;
  });
  expect(setting).toMatchObject({ monitoringNotes: true, hazardNotes: false });
  line.isCut = true;
  fireEvent.click(screen.getByText('Monitoring'));
  expect(await screen.findByText('Unable to update farm settings')).toBeDefined();
});

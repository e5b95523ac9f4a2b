import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { TestRoom } from '../TestRoom';
import { FilterPicker } from './FilterPicker';

const crops = ['Apple', 'Pear', 'Plum'].map((value) => ({ id: `id of ${value}`, value }));
const press = (text: string) => fireEvent.click(screen.getByText(text));
/** The dialog's code is read when it opens first. */
const choose = async (text: string) => fireEvent.click(await screen.findByText(text));
const chip = () => screen.getByTestId('filterPicker');

test('several choices are reported when saved, and kept for the next opening when not', async () => {
  const onMultipleChange = vi.fn();
  const Filter = () => {
    const [ids, setIds] = useState<string[]>([]);
    const [search, setSearch] = useState('');
    onMultipleChange.mockImplementation(setIds);
    return (
      <>
        <button onClick={() => setIds([])}>Reset</button>
        <FilterPicker
          title="Crops"
          placeholder="Crop"
          data={crops.filter(({ value }) => value.startsWith(search))}
          multiple
          multipleValue={ids}
          onMultipleChange={onMultipleChange}
          searchValue={search}
          onSearchValue={setSearch}
          searchPlaceHolder="Search crops"
        />
      </>
    );
  };
  render(<Filter />, { wrapper: TestRoom });
  fireEvent.click(chip());
  await choose('Plum');
  fireEvent.keyUp(document, { key: 'Escape' });
  await waitFor(() => expect(screen.queryByText('Plum')).toBeNull());
  expect(onMultipleChange).not.toHaveBeenCalled();

  fireEvent.click(chip());
  screen.getByRole('checkbox', { name: 'Plum', checked: true });
  fireEvent.change(screen.getByPlaceholderText('Search crops'), { target: { value: 'Ap' } });
  press('Apple');
  press('Save');
  expect(onMultipleChange).toHaveBeenCalledExactlyOnceWith(['id of Plum', 'id of Apple']);
  expect(chip().textContent).toBe('Apple, Plum');

  press('Reset'); // what was saved is no longer on its way: saved again, it would come back
  fireEvent.click(chip());
  screen.getByRole('checkbox', { name: 'Apple', checked: false });
});

test('one of thousands of fields is found by its name', async () => {
  const onChange = vi.fn();
  const data = Array.from({ length: 4000 }, (_, index) => ({ id: String(index), value: `Field ${index}` }));
  render(<FilterPicker title="Fields" placeholder="Field" data={data} onChange={onChange} />, { wrapper: TestRoom });
  fireEvent.click(chip());
  fireEvent.change(await screen.findByPlaceholderText('Search'), { target: { value: 'field 3999' } });
  press('Field 3999');
  expect(onChange).toHaveBeenCalledExactlyOnceWith('3999');
});

test('a list that comes in pages is not searched: what was not read yet would seem not to be there', async () => {
  const data = Array.from({ length: 40 }, (_, index) => ({ id: String(index), value: `Product ${index}` }));
  render(<FilterPicker title="Products" placeholder="Product" data={data} hasNextPage loadMore={vi.fn()} />, {
    wrapper: TestRoom,
  });
  fireEvent.click(chip());
  await screen.findByText('Product 0');
  expect(screen.queryByPlaceholderText('Search')).toBeNull();
});

test('the option for all entries clears the filter', async () => {
  const onChange = vi.fn();
  const data = [{ id: '', value: 'All crops' }, ...crops];
  render(<FilterPicker title="Crops" placeholder="Crop" data={data} value={crops[0]!.id} onChange={onChange} />, {
    wrapper: TestRoom,
  });
  fireEvent.click(chip());
  await choose('All crops');
  expect(onChange).toHaveBeenCalledExactlyOnceWith(undefined);
});

import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { MEMBERS } from '../../../../backend/access';
import { FARMS } from '../../../../backend/features/farms';
import { openBackend } from '../../../../backend/testing/openBackend';
import { expectFresh } from '@/core/testing/expectFresh';
import { openScreen } from '@/core/testing/openScreen';
import { isGrey, press } from '@/lib/testing/press';
import { CreateLocationScreen } from './CreateLocationScreen';
import { toCutOffDate } from './logic';

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('a farm whose answer was lost is created once, with what its owner is used to', async () => {
  const onCreated = vi.fn();
  const { store, line } = openScreen(CreateLocationScreen, { onCreated });
  await screen.findByLabelText('Farm Name');
  expect(isGrey(screen.getByText('Create'))).toBe(true);
  type('Farm Name', 'Nygård');
  line.losesAnswers = true;
  await press('Create');
  await press('OK');
  line.losesAnswers = false;
  await press('Create');
  await waitFor(() => expect(onCreated).toHaveBeenCalledOnce());
  const farms = store.find(FARMS).filter(({ name }) => name === 'Nygård');
  expect(farms).toMatchObject([{ seasonCutoffDate: '01-01', areaUnit: 'HECTARE', timeZone: expect.any(String) }]);
  expect(farms[0].currency).toBeUndefined();
});

/** The demo farm, as the settings open it */
const getFarm = () => openBackend().store.find(FARMS)[0] as never;

test('an address that is emptied stays so, and with it the name that a colleague has given meanwhile', async () => {
  const { store, went, client } = openScreen(CreateLocationScreen, { location: getFarm() });
  await screen.findByLabelText('Address');
  type('Address', '');
  type('VAT number', 'NO 1');
  const { id } = store.find(FARMS)[0];
  store.change(FARMS, id, { name: 'Solberg og Moen' });
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(FARMS, id)).toMatchObject({ address: null, name: 'Solberg og Moen', vatNumber: 'NO 1' });
  await expectFresh(client);
});

test('who does not manage the farm reads its details', async () => {
  openScreen(CreateLocationScreen, { location: getFarm(), isDisableEditing: true }, { person: 'crew' });
  expect(((await screen.findByLabelText('City')) as HTMLInputElement).readOnly).toBe(true);
  expect(screen.queryByText('Save')).toBeNull();
  expect(isGrey(screen.getByText('Organic'))).toBe(true);
});

test('whose role is changed while he edits the farm is told so, and reads on', async () => {
  const { store, line, went } = openScreen(CreateLocationScreen, { location: getFarm() }, { person: 'manager' });
  await screen.findByLabelText('Address');
  type('Address', 'Nyveien 7');
  const { id, address } = store.find(FARMS)[0];
  const { id: membership } = store.first(MEMBERS, { farmId: id, role: 'MANAGER' })!;
  line.meanwhile.UpdateLocation = () => store.change(MEMBERS, membership, { role: 'DRIVER' });
  await press('Save');
  await screen.findByText("Your role on this farm doesn't allow this.");
  await press('OK');
  await waitFor(() => expect(screen.queryByText('Save')).toBeNull());
  expect([store.get(FARMS, id)!.address, went]).toEqual([address, []]);
});

test.each([
  ['2028-02-29', '02-28'],
  ['2027-08-01', '08-01'],
])('a season that starts on %s starts on %s of each year', (day, cutOff) => {
  expect(toCutOffDate(day)).toBe(cutOff);
});

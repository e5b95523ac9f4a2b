import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { FARMS } from '../../../backend/features/farms';
import { useNewRecord } from '../graphql/useNewRecord';
import { readAgainInFront } from '../graphql/useKeepFresh';
import { openScreen } from '../testing/openScreen';
import { FarmOfScreen } from './FarmOfScreen';
import { useLocation } from './LocationProvider';

function Harvest() {
  const farm = useLocation();
  const { values, change } = useNewRecord({ amount: '' });
  return (
    <label>
      {`${farm.name} in ${farm.isImperialUnitSystem ? 'pounds' : 'kilograms'}`}
      <input value={values.amount} onChange={({ target }) => change({ amount: target.value })} />
    </label>
  );
}

test('an amount keeps the unit in which it was typed when somebody changes the units of the farm', async () => {
  const { store } = openScreen(() => (
    <FarmOfScreen>
      <Harvest />
    </FarmOfScreen>
  ));
  const input = await screen.findByLabelText('Solberg gård in kilograms');
  const { id } = store.first(FARMS, { name: 'Solberg gård' })!;
  const changeFarm = (name: string, areaUnit: 'ACRES' | 'DECARE') => {
    store.change(FARMS, id, { name, areaUnit });
    act(readAgainInFront);
  };
  changeFarm('Elm', 'ACRES');
  await screen.findByLabelText('Elm in pounds'); // nothing is typed yet
  fireEvent.change(input, { target: { value: '100' } });
  changeFarm('Oak', 'DECARE');
  await screen.findByLabelText('Oak in pounds');
  fireEvent.change(input, { target: { value: '' } });
  await waitFor(() => expect(screen.getByLabelText('Oak in kilograms')).toBe(input));
});

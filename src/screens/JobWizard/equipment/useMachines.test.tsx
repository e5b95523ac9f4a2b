import { fireEvent, screen } from '@testing-library/react';
import { test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { EQUIPMENT } from '../../../../backend/features/equipment';
import { draftJob } from '../testing';
import { ConfigureEquipmentScreen } from './ConfigureEquipmentScreen';

test('a machine is offered with the rate that somebody else has given it since the list was read', async () => {
  await draftJob({ fields: ['Eplehagen vest'] });
  const { store } = openScreen(ConfigureEquipmentScreen);
  const sprayer = await screen.findByText('Field sprayer (3000 liters)');
  const { id } = store.first(EQUIPMENT, { name: 'Mist blower, berries' })!;
  store.change(EQUIPMENT, id, { rate: { value: '512', unit: 'LITER_PER_HECTARE' } });
  fireEvent.click(sprayer);
  await press('Field sprayer');
  await screen.findByText('512 l/ha');
});

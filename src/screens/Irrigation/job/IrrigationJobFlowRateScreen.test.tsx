import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { useIrrigationZonesData } from '@/farm/irrigation/data';
import { isGrey } from '@/lib/testing/press';
import { IrrigationJobFlowRateScreen } from './IrrigationJobFlowRateScreen';

async function openZones() {
  const { result } = await openHook(useIrrigationZonesData);
  await waitFor(() => expect(result.current.zones?.length).toBeGreaterThan(2));
  const [metric, imperial, bare] = result.current.zones!;
  const zones = [
    { ...metric, name: 'North', valve: { ...metric.valve!, flowRate: 1200.125, flowRateUnit: 'LITER_PER_HOUR' } },
    { ...imperial, name: 'South', valve: { ...imperial.valve!, flowRate: null, flowRateUnit: 'GALLON_PER_HOUR' } },
    { ...bare, name: 'West', valve: null },
  ] as typeof result.current.zones & object;
  const jobIrrigationZones = zones.map((irrigationZone) => ({ irrigationZone, duration: 1800 }));
  const onSubmit = vi.fn();
  const opened = openScreen(IrrigationJobFlowRateScreen, { jobIrrigationZones, onSubmit });
  const save = await screen.findByRole('button', { name: 'Save' });
  const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
  return { ...opened, jobIrrigationZones, onSubmit, save, type };
}

test('what was typed comes back with its zone, and all else as it was', async () => {
  const { jobIrrigationZones, onSubmit, save, type } = await openZones();
  const [north, south, west] = jobIrrigationZones;
  expect((screen.getByLabelText('North, L/h') as HTMLInputElement).value).toBe('1200.125');
  expect((screen.getByLabelText('West, L/h') as HTMLInputElement).readOnly).toBe(true);
  type('South, Gal/h', '12,5');
  fireEvent.click(save);
  fireEvent.click(save);
  await waitFor(() => expect(onSubmit).toHaveBeenCalled());
  const valve = { ...south.irrigationZone.valve, flowRate: 12.5 };
  expect(onSubmit.mock.calls).toEqual([
    [[north, { ...south, irrigationZone: { ...south.irrigationZone, valve } }, west]],
  ]);
});

test('what is no number is not handed on, and an emptied rate is 0', async () => {
  const { onSubmit, save, type } = await openZones();
  type('North, L/h', '12 or so');
  expect(isGrey(save)).toBe(true);
  fireEvent.click(save);
  type('North, L/h', '');
  expect(isGrey(save)).toBe(false);
  fireEvent.click(save);
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  expect(onSubmit.mock.calls[0][0][0].irrigationZone.valve.flowRate).toBe(0);
});

import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { isGrey } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
import { WEATHER_ACCESS } from '../../../../backend/features/weather/weather';
import { ConnectScreen } from './ConnectScreen';
import { CONNECT_WEATHER_STATION_SCREENS } from './providers';

async function open(type: keyof typeof CONNECT_WEATHER_STATION_SCREENS) {
  const name = CONNECT_WEATHER_STATION_SCREENS[type];
  const screen = openScreen(({ route, ...rest }: Parameters<typeof ConnectScreen>[0]) => (
    <ConnectScreen {...rest} route={{ ...route, name }} />
  ));
  const button = (label: string) => screen.findByRole('button', { name: label });
  const accounts = () => screen.store.find(WEATHER_ACCESS, { provider: type }).map(({ account }) => account);
  const type_ = (label: string, text: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value: text } });
  const connect = await button('Connect');
  return { ...screen, button, accounts, type: type_, connect };
}

test('a farm that is new to a provider fills in both keys', async () => {
  const { connect, type, accounts, went, queryByRole } = await open('METOS');
  expect(queryByRole('button', { name: 'Disconnect' })).toBeNull();
  type('Public key', 'public');
  expect(isGrey(connect)).toBe(true);
  type('Secret key', 'secret');
  connect.click();
  connect.click();
  await waitFor(() => expect(went).toEqual([['Main', { screen: 'Fields' }]]));
  expect(accounts()).toEqual(['public']);
});

test('a refused Sencrop address leads to what to check, a cut line only to an alert', async () => {
  const { connect, type, accounts, went, line, findByText } = await open('SENCROP');
  type('Email for Sencrop account', 'wrong@tillora.example');
  line.isCut = true;
  connect.click();
  await findByText('An error occurred while processing the data');
  expect(went).toEqual([]);

  line.isCut = false;
  await waitFor(() => expect(isGrey(connect)).toBe(false));
  connect.click();
  await waitFor(() => expect(went).toEqual([['SencropConnectError', { email: 'wrong@tillora.example' }]]));
  expect(accounts()).toEqual(['stations@tillora.example']);
});

test('a second press of Disconnect does nothing', async () => {
  const { button, accounts, went, sent, line } = await open('WEATHER_LINK');
  const disconnect = await button('Disconnect');
  line.delay = 50;
  disconnect.click();
  disconnect.click();
  await waitFor(() => expect(went).toEqual([['WeatherStationsSettings']]));
  expect(sent.filter((name) => name === 'RemoveWeatherLinkCredentials')).toHaveLength(1);
  expect(accounts()).toEqual([]);
  expect(document.body.textContent).not.toContain('There was a problem');
});

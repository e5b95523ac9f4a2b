import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { inputToNumber, separateNumber } from '@/lib/numbers';
import { compareNames, IntlProvider, t, useIntl, useLocaleUpdater } from '.';
import { loadRecord } from './records';
import { switchLocale } from './store';

vi.mock('./records', async (importActual) => {
  const actual = await importActual<typeof import('./records')>();
  return { ...actual, loadRecord: vi.fn(actual.loadRecord) };
});

afterEach(async () => {
  vi.restoreAllMocks();
  await switchLocale('en');
});

function Screen() {
  const { t, currentLocale, format } = useIntl();
  const updateLocale = useLocaleUpdater();
  return (
    <>
      <p>{[currentLocale, t('countries.ES'), format(new Date(2024, 4, 3), 'MMMM')].join(' ')}</p>
      <button onClick={() => updateLocale('es')}>Spanish</button>
      <button onClick={() => updateLocale('nl')}>Dutch</button>
    </>
  );
}

const open = () =>
  render(
    <IntlProvider>
      <Screen />
    </IntlProvider>,
  );

test('an English device shows the app at once, and a switch draws all texts again', async () => {
  open();
  screen.getByText('en Spain May');
  screen.getByText('Spanish').click();
  await screen.findByText('es España mayo');
  expect(t('countries.ES')).toBe('España');
  expect(separateNumber(1002.125)).toBe('1 002,125');
});

test('the app starts in the language of the device, without an English moment', async () => {
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue(['de-AT', 'en']);
  const { container } = open();
  expect(container.textContent).toBe('');
  await screen.findByText('de Spanien Mai');
});

test('the last of two quick switches wins, whichever language arrives first', async () => {
  open();
  const loadSpanish = loadRecord('es');
  const late = new Promise<void>((resolve) => setTimeout(resolve, 50));
  const spanish = late.then(() => loadSpanish);
  vi.mocked(loadRecord).mockReturnValueOnce(spanish);
  screen.getByText('Spanish').click();
  screen.getByText('Dutch').click();
  await screen.findByText('nl Spanje mei');
  await act(() => spanish);
  screen.getByText('nl Spanje mei');
});

test('a language that cannot be fetched leaves the app as it is', async () => {
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue(['fr']);
  vi.mocked(loadRecord).mockRejectedValueOnce(new Error('offline'));
  open();
  await screen.findByText('en Spain May');
});

test('a dose that was typed with a comma is none of more than a thousand while the texts are still on their way', async () => {
  vi.mocked(loadRecord).mockReturnValueOnce(new Promise(() => {}));
  void switchLocale('de');
  expect(inputToNumber('1,125')).toBe(1.125);
});

test("names stand where readers of the app's language look for them, whatever the device speaks", async () => {
  const sort = () => ['Øst', 'Zakarias', 'Ola', 'Blokk 10', 'Blokk 2'].sort(compareNames);
  expect(sort()).toEqual(['Blokk 2', 'Blokk 10', 'Ola', 'Øst', 'Zakarias']);
  await switchLocale('nb');
  expect(sort()).toEqual(['Blokk 2', 'Blokk 10', 'Ola', 'Zakarias', 'Øst']);
});

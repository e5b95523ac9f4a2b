import { beforeEach, expect, test, vi } from 'vitest';
import { showAlert } from './showAlert.android';

type Button = { text: string; onPress: () => void };
type Shown = { title: string; buttons: Button[]; dismiss: () => void };

/** Shows one alert, and none while the app lies behind. */
const phone = vi.hoisted(() => ({
  isInFront: true,
  shown: undefined as Shown | undefined,
  tellState: (_state: string) => {},
}));
vi.mock('react-native', () => ({
  Alert: {
    alert(title: string, _: string, buttons: Button[], options?: { onDismiss: () => void }) {
      if (!phone.isInFront) return;
      const covered = phone.shown;
      phone.shown = { title, buttons, dismiss: () => options?.onDismiss() };
      if (covered) queueMicrotask(covered.dismiss);
    },
  },
}));
vi.mock('../appState', () => ({ onAppStateChange: (tell: typeof phone.tellState) => (phone.tellState = tell) }));

function close(end: (alert: Shown) => void) {
  const alert = phone.shown!;
  phone.shown = undefined;
  end(alert);
}
const press = (text: string) => close(({ buttons }) => buttons.find((button) => button.text === text)!.onPress());
const leave = () => {
  phone.isInFront = false;
  phone.tellState('background');
};
const comeBack = () => {
  phone.isInFront = true;
  phone.tellState('active');
};

const answers: string[] = [];
const ask = (title: string, follow = () => {}) =>
  showAlert(
    title,
    undefined,
    ['Yes', 'No'].map((text) => ({
      text,
      onPress() {
        answers.push(`${title} ${text}`);
        follow();
      },
    })),
    () => answers.push(`${title} -`),
  );

beforeEach(() => void answers.splice(0));

test('a question that another alert has covered is there again afterwards', async () => {
  ask('Sign out?', () => ask('Really?'));
  showAlert('No signal');
  await Promise.resolve();
  press('OK');
  expect(phone.shown?.title).toBe('Sign out?');
  press('Yes');
  close(({ dismiss }) => dismiss());
  expect(phone.shown).toBeUndefined();
  expect(answers).toEqual(['Sign out? Yes', 'Really? -']);
});

test('what was told while the phone lay in a pocket is read afterwards, each of it once', async () => {
  ask('Open');
  leave();
  ask('First');
  ask('Second');
  comeBack();
  await Promise.resolve();
  press('No');
  press('No');
  press('No');
  leave();
  comeBack();
  expect(phone.shown).toBeUndefined();
  expect(answers).toEqual(['Second No', 'First No', 'Open No']);
});

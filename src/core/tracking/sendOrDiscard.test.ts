import { expect, test, vi } from 'vitest';
import type { ShowAlert } from '@/platform/alert';
import { sendOrDiscardPoints } from './sendOrDiscard';
import type { TrackRecorder } from './TrackRecorder';

const alerts = vi.hoisted(() => ({ answer: '', shown: [] as string[] }));
vi.mock('@/platform/alert', () => ({
  showAlert: ((title, message, buttons, onDismiss) => {
    alerts.shown.push(message!);
    const pressed = buttons?.find(({ text }) => text === alerts.answer);
    setTimeout(() => (pressed ? pressed.onPress?.() : onDismiss?.()));
  }) satisfies ShowAlert,
}));

const [ASKED, NOT_SENT] = [expect.stringContaining('decide'), 'Unable to upload the full tracking log.'];

test.each([
  ['all goes up', [true], '', true, [], 0],
  ['the second try goes up', [false, true], 'Sync now', true, [ASKED], 0],
  ['the second try fails, too', [false, false], 'Sync now', false, [ASKED, NOT_SENT], 0],
  ['the driver does without them', [false], 'Discard', true, [ASKED], 1],
  ['he closes the question', [false], '', false, [ASKED], 0],
])('points that the server lacks: %s', async (_, uploads, answer, isFree, shown, resets) => {
  Object.assign(alerts, { answer, shown: [] });
  const recorder = { flushCoords: vi.fn(async () => uploads.shift()!), reset: vi.fn(async () => {}) };
  expect(await sendOrDiscardPoints(recorder as unknown as TrackRecorder)).toBe(isFree);
  expect([alerts.shown, recorder.reset.mock.calls.length]).toEqual([shown, resets]);
});

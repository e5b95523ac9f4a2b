import { beforeEach, expect, test, vi } from 'vitest';
import { openAppSettings } from '../permissions';
import { pickPhotos } from '.';

const camera = vi.hoisted(() => ({ before: {}, after: {}, launch: vi.fn(async () => ({ assets: null })) }));
vi.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: async () => camera.before,
  requestCameraPermissionsAsync: async () => camera.after,
  launchCameraAsync: camera.launch,
  UIImagePickerPreferredAssetRepresentationMode: {},
}));
vi.mock('./picker', () => vi.importActual('./picker.native'));
vi.mock('../permissions', () => ({ openAppSettings: vi.fn(async () => {}) }));
beforeEach(() => vi.clearAllMocks());

const [GRANTED, CAN_ASK, FINAL] = [
  { granted: true, canAskAgain: true },
  { granted: false, canAskAgain: true },
  { granted: false, canAskAgain: false },
];
test.each([
  ['was never asked, and allows it', CAN_ASK, GRANTED, 'camera'],
  ['was never asked, and refuses', CAN_ASK, FINAL, undefined],
  ['has refused for good', FINAL, FINAL, 'settings'],
  ['has allowed it once on Android, which tells that as a refusal', FINAL, GRANTED, 'camera'],
])('who %s', async (_, before, after, opened) => {
  Object.assign(camera, { before, after });
  await pickPhotos('camera');
  expect([camera.launch, openAppSettings].map((open) => vi.mocked(open).mock.calls.length)).toEqual([
    opened === 'camera' ? 1 : 0,
    opened === 'settings' ? 1 : 0,
  ]);
});

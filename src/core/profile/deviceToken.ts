import { useMutation } from '@apollo/client/react';
import { useEffect } from 'react';
import { noop } from '@/lib/values';
import { device } from '@/platform/device';
import { push } from '@/platform/push';
import { DeviceTypeEnum } from '../schema/enums';
import { DELETE_USER_DEVICE_TOKEN, REGISTER_USER_DEVICE_TOKEN } from './documents';

/** Keeps the device registered for the account's push messages. */
export function useDeviceTokenSync({ accountId }: { accountId: string }): void {
  const [register] = useMutation(REGISTER_USER_DEVICE_TOKEN);
  useEffect(() => {
    const deviceType = device.system === 'ios' ? DeviceTypeEnum.iOS : DeviceTypeEnum.Android;
    const send = (token: string) => register({ variables: { token, deviceType } }).then(noop, noop);
    void push.getToken().then(send, noop);
    return push.onTokenRefresh(send);
  }, [accountId, register]);
}

/** Never fails: without a signal the user can still sign out. */
export function useUnregisterDeviceToken() {
  const [unregister] = useMutation(DELETE_USER_DEVICE_TOKEN);
  return async (accountId: string): Promise<void> => {
    try {
      await unregister({ variables: { accountId, token: await push.getToken() } });
    } catch {
      // The server then drops the token when the push service refuses it.
    }
  };
}

import { CioRegion, CustomerIO } from 'customerio-reactnative';
import type { Marketing } from '.';

export const marketing: Marketing = {
  start: (cdpApiKey) =>
    void CustomerIO.initialize({
      cdpApiKey,
      region: CioRegion.EU,
      trackApplicationLifecycleEvents: true,
      autoTrackDeviceAttributes: true,
    }),
  identify: (userId, traits) => void CustomerIO.identify({ userId, traits }),
  clearIdentity: () => void CustomerIO.clearIdentify(),
};

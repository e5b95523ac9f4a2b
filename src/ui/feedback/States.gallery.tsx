import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { NoData, NoDataPressable } from './NoData';
import { NotificationBadge } from './NotificationBadge';
import { ScreenLoader } from './ScreenLoader';
import { SeasonLabel } from './SeasonLabel';
import { Toast, type ToastHandle } from './Toast';

const wait = () => new Promise((resolve) => setTimeout(resolve, 2000));
const frame = { height: 200, borderWidth: 1, borderColor: '#eee' };

export default {
  loading: () => (
    <View style={frame}>
      <ScreenLoader title="Loading..." />
    </View>
  ),
  failed: () => (
    <View style={frame}>
      <ScreenLoader error onRetry={wait} onSignOut={() => undefined} />
    </View>
  ),
  'signing out': () => (
    <View style={frame}>
      <ScreenLoader error onRetry={wait} onSignOut={() => undefined} signOutProcessing />
    </View>
  ),
  NoData: () => (
    <NoData isFiltered title="No jobs yet">
      Plan the first one, and your crew will see it on their phones.
    </NoData>
  ),
  NoDataPressable: () => (
    <NoDataPressable title="No irrigation zones" onPress={() => undefined}>
      Create the first one
    </NoDataPressable>
  ),
  NotificationBadge: () => (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
      <NotificationBadge />
      <NotificationBadge number={3} />
      <NotificationBadge number="9+" />
    </View>
  ),
  SeasonLabel: () => <SeasonLabel>2023/2024</SeasonLabel>,
  Toast: () => {
    const toast = useRef<ToastHandle>(null);
    useEffect(() => toast.current?.show(), []);
    return (
      <View style={{ height: 100 }}>
        <Toast ref={toast} buttonText="Open inbox" hideDelay={60_000}>
          We sent you a link to confirm your new address
        </Toast>
      </View>
    );
  },
};

import { View } from 'react-native';
import { noop } from '@/lib/values';
import { SalesBigIcon } from '@/ui/icons';
import { COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { ClockIcon, ClockInIcon, ClockOutIcon } from './icons';
import { ListItem, ListLabel } from './ListItem';

export default {
  entries: () => (
    <View style={{ padding: 24, backgroundColor: COLOR_MAIN }}>
      <ListLabel label="Timesheet" />
      <ListItem title="Clock in" icon={<ClockInIcon color={COLOR_WHITE} />} onPress={noop} />
      <ListItem title="Clock out (1h 5m)" icon={<ClockOutIcon color={COLOR_WHITE} />} onPress={noop} />
      <ListItem title="Submit timesheet" icon={<ClockIcon color={COLOR_WHITE} />} onPress={noop} />
      <ListItem title="Add sale" icon={<SalesBigIcon color={COLOR_WHITE} />} onPress={noop} />
    </View>
  ),
};

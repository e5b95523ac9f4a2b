import { View } from 'react-native';
import * as sensors from './weather';

export default {
  sensors: () => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
      {Object.entries(sensors).map(([name, Icon]) => (
        <Icon key={name} width={72} height={72} viewBox="0 0 32 32" />
      ))}
    </View>
  ),
  'in their size': () => (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      {Object.entries(sensors).map(([name, Icon]) => (
        <Icon key={name} />
      ))}
    </View>
  ),
};

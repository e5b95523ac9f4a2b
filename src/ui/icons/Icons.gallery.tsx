import { Text, View } from 'react-native';
import { COLOR_BLACK_60, COLOR_MAIN } from '../theme';
import * as catalogue from './index';

const icons = Object.entries(catalogue).filter(
  (entry): entry is [string, catalogue.Icon] => typeof entry[1] === 'function',
);
const grid = { flexDirection: 'row', flexWrap: 'wrap', gap: 4 } as const;

export default {
  'by name, in their own frames': () => (
    <View style={grid}>
      {icons.map(([name, Icon]) => (
        <View key={name} style={{ width: 84, alignItems: 'center', paddingVertical: 6 }}>
          <View style={{ minHeight: 28, justifyContent: 'center' }}>
            <Icon {...(/ListWithDots|Coins/.test(name) && { width: 16, height: 16 })} />
          </View>
          <Text style={{ fontSize: 8 }}>{name.replace(/Icon$/, '')}</Text>
        </View>
      ))}
    </View>
  ),
  'in one colour, small and large': () => (
    <View style={grid}>
      {icons.map(([name, Icon]) => (
        <View key={name} style={{ flexDirection: 'row', alignItems: 'center', width: 84 }}>
          <Icon width={16} height={16} color={COLOR_BLACK_60} />
          <Icon width={48} height={48} color={COLOR_MAIN} />
        </View>
      ))}
    </View>
  ),
};

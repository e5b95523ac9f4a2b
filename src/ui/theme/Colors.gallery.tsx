import { Text, View } from 'react-native';
import * as colors from './colors';
import { elevation } from './elevation';
import { FONT_MAIN_BOLD, FONT_MAIN_REGULAR } from './fonts';

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;

export default {
  colours: () => (
    <View style={row}>
      {Object.entries(colors).map(([name, color]) => (
        <View key={name} style={{ width: 104 }}>
          <View style={{ height: 32, backgroundColor: color, borderWidth: 1, borderColor: colors.COLOR_BLACK_12 }} />
          <Text style={{ fontFamily: FONT_MAIN_REGULAR, fontSize: 8 }}>{name}</Text>
        </View>
      ))}
    </View>
  ),
  fonts: () => (
    <View>
      {[FONT_MAIN_REGULAR, FONT_MAIN_BOLD].map((fontFamily) => (
        <Text key={fontFamily} style={{ fontFamily, fontSize: 18 }}>
          Ærø høst, größer, żółć, învăț · Поле і врожай · Cánh đồng lúa, vườn cà phê · 12,5 m² ≤ 3 €
        </Text>
      ))}
    </View>
  ),
  elevation: () => (
    <View style={[row, { gap: 24, padding: 16 }]}>
      {[1, 2, 3, 4, 5, 6, 7].map((level) => (
        <View
          key={level}
          style={[{ width: 56, height: 56, borderRadius: 8, backgroundColor: '#fff' }, elevation(level)]}
        />
      ))}
    </View>
  ),
};

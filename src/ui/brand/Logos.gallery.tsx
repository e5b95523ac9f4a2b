import { View } from 'react-native';
import { Emblem, TilloraLogo, TilloraLogoColored, TilloraLogoTextIcon } from './logos';

const row = { flexDirection: 'row', alignItems: 'center', gap: 16 } as const;

export default {
  emblem: () => (
    <View style={row}>
      {[96, 48, 24, 16].map((size) => (
        <Emblem key={size} width={size} height={size} />
      ))}
    </View>
  ),
  logo: () => (
    <View style={row}>
      <TilloraLogoColored />
      <TilloraLogoColored width={140} height={40} color="#066C4B" />
    </View>
  ),
  'in one line': () => <TilloraLogo />,
  'on a label': () => <TilloraLogoTextIcon />,
};

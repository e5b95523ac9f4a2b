import { View } from 'react-native';
import { AppText } from '../AppText';
import { InfoTooltip } from './InfoTooltip';

const text = 'Add the reason for the spray application. Typical examples are pests and diseases.';
const Line = ({ title, ...rest }: { title: string } & Parameters<typeof InfoTooltip>[0]) => (
  <View style={{ flexDirection: 'row', gap: 8, marginBottom: 16 }}>
    <AppText weight="bold" style={{ fontSize: 16 }}>
      {title}
    </AppText>
    <InfoTooltip {...rest} />
  </View>
);

export default {
  all: () => (
    <View style={{ padding: 16, paddingTop: 120 }}>
      <Line title="Cause" text={text} />
      <Line title="A title that reaches to the other side" text={text} />
      <Line title="Short" text="Hectares" placement="top" size={20} />
    </View>
  ),
};

import { StyleSheet } from 'react-native';
import { COLOR_WHITE, elevation } from '@/ui/theme';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';

/** A round button over the map, large enough for a thumb in a glove */
export const MapButton = ({ style, ...rest }: TouchableProps) => <Touchable {...rest} style={[styles.button, style]} />;

const styles = StyleSheet.create({
  button: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_WHITE,
    ...elevation(4),
  },
});

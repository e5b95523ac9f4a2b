import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK, COLOR_MAIN, COLOR_NEUTRAL_60, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

const TOGGLE_WIDTH = 33.333;
const TOGGLE_HEIGHT = 16.667;
const TOGGLE_THUMB_SIZE = 13.333;
/** Between the thumb and the edge of its track, on all sides */
const GAP = (TOGGLE_HEIGHT - TOGGLE_THUMB_SIZE) / 2;

type ToggleRowProps = {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  showDivider?: boolean;
};

/** Something that is on or off: the whole row takes the press. */
export const ToggleRow = ({ label, value, onChange, disabled = false, showDivider = false }: ToggleRowProps) => (
  <>
    <Touchable
      role="switch"
      aria-checked={value}
      disabled={disabled}
      activeOpacity={0.7}
      onPress={() => onChange(!value)}
      style={styles.row}
    >
      <AppText style={[styles.label, disabled && styles.restingLabel]}>{label}</AppText>
      <View style={[styles.track, value && styles.on, disabled && styles.resting]}>
        <View style={[styles.thumb, value && styles.thumbOn]} />
      </View>
    </Touchable>
    {showDivider && <Divider />}
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  label: { flex: 1, fontSize: 16, lineHeight: 22, color: COLOR_BLACK },
  restingLabel: { color: COLOR_NEUTRAL_60 },
  track: {
    width: TOGGLE_WIDTH,
    height: TOGGLE_HEIGHT,
    borderRadius: TOGGLE_HEIGHT / 2,
    backgroundColor: COLOR_NEUTRAL_60,
  },
  on: { backgroundColor: COLOR_MAIN },
  resting: { opacity: 0.5 },
  thumb: {
    position: 'absolute',
    top: GAP,
    left: GAP,
    width: TOGGLE_THUMB_SIZE,
    height: TOGGLE_THUMB_SIZE,
    borderRadius: TOGGLE_THUMB_SIZE / 2,
    backgroundColor: COLOR_WHITE,
  },
  thumbOn: { left: TOGGLE_WIDTH - TOGGLE_THUMB_SIZE - GAP },
});

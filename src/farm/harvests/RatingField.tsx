import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { useMissingLook } from '@/ui/forms/missingChoice';
import { COLOR_BLACK_12, COLOR_BLACK_87, COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

export const RATINGS = [1, 2, 3, 4, 5];

type RatingFieldProps = {
  /** Several for a filter */
  value: number | readonly number[] | null | undefined;
  onChange: (rating: number) => void;
};

/** A quality from 1 up to the best, in one row of segments */
export function RatingField({ value, onChange }: RatingFieldProps) {
  const missingLook = useMissingLook();
  return (
    <View accessibilityRole={Array.isArray(value) ? undefined : 'radiogroup'} style={styles.row}>
      {RATINGS.map((rating) => {
        const isChosen = [value].flat().includes(rating);
        return (
          <Touchable
            key={rating}
            accessibilityRole={Array.isArray(value) ? 'checkbox' : 'radio'}
            aria-checked={isChosen}
            onPress={() => onChange(rating)}
            style={[
              styles.segment,
              rating === 1 && styles.first,
              rating === RATINGS.length && styles.last,
              missingLook,
              isChosen && styles.active,
            ]}
          >
            <AppText weight={isChosen ? 'bold' : 'regular'} style={[styles.label, isChosen && styles.activeLabel]}>
              {rating}
            </AppText>
          </Touchable>
        );
      })}
    </View>
  );
}

const RADIUS = 8;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  segment: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    marginLeft: -1, // one line between two
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  first: { marginLeft: 0, borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  last: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  active: { zIndex: 1, borderColor: COLOR_MAIN, backgroundColor: COLOR_MAIN },
  label: { fontSize: 16, color: COLOR_BLACK_87 },
  activeLabel: { color: COLOR_WHITE },
});

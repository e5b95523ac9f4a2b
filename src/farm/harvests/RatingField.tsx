import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_87, COLOR_MAIN, COLOR_MAIN_12, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

export const MAX_HARVEST_QUALITY_RATING = 5;

export const RATINGS = Array.from({ length: MAX_HARVEST_QUALITY_RATING }, (_, index) => index + 1);

type RatingFieldProps = { value: number | null | undefined; onChange: (rating: number) => void; maxRating?: number };

/** A quality from 1 up to the best, in one row of segments */
export const RatingField = ({ value, onChange, maxRating = MAX_HARVEST_QUALITY_RATING }: RatingFieldProps) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {RATINGS.slice(0, maxRating).map((rating) => (
      <RatingFieldItem
        key={rating}
        first={rating === 1}
        last={rating === maxRating}
        active={rating === value}
        onPress={() => onChange(rating)}
      >
        {rating}
      </RatingFieldItem>
    ))}
  </View>
);

type RatingFieldItemProps = {
  active: boolean;
  onPress: () => void;
  first?: boolean;
  last?: boolean;
  children: number;
};

export const RatingFieldItem = ({ active, onPress, first, last, children }: RatingFieldItemProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={active}
    onPress={onPress}
    style={[styles.segment, first && styles.first, last && styles.last, active && styles.active]}
  >
    <AppText weight={active ? 'bold' : 'regular'} style={[styles.label, active && styles.activeLabel]}>
      {children}
    </AppText>
  </Touchable>
);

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
  active: { zIndex: 1, borderColor: COLOR_MAIN, backgroundColor: COLOR_MAIN_12 },
  label: { fontSize: 16, color: COLOR_BLACK_87 },
  activeLabel: { color: COLOR_MAIN },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useLocation } from '@/core/currentFarm';
import { type Compliance, getAmountPerArea, getScale } from '@/farm/fieldEconomics/compliance';
import { useIntl } from '@/i18n';
import { ALL_DIGITS } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_8, COLOR_SCALE_GRAY } from '@/ui/theme';
import { ROWS_AT_FIRST, SeeAll } from './SeeAll';

type IngredientBarsProps = { ingredients: Compliance['sprayIngredients']; color: string };

/** What came onto each hectare or acre, all on one scale */
export function IngredientBars({ ingredients, color }: IngredientBarsProps) {
  const { t, toNumber } = useIntl();
  const [showsAll, setShowsAll] = useState(false);
  const { isImperialUnitSystem } = useLocation();
  const amounts = ingredients.map((ingredient) => getAmountPerArea(ingredient, isImperialUnitSystem));
  const scale = getScale(amounts);
  const count = ingredients.length;
  return (
    <View>
      <View style={styles.bars}>
        <View style={[StyleSheet.absoluteFill, styles.marks]}>
          {scale.map((mark) => (
            <View key={mark} style={styles.mark} />
          ))}
        </View>
        {ingredients.slice(0, showsAll ? count : ROWS_AT_FIRST).map(({ ingredientName }, index) => (
          <View key={ingredientName}>
            <AppText numberOfLines={1} style={styles.name}>
              {t(`products.fertilizerElements.${ingredientName}`, { defaultValue: ingredientName })}
            </AppText>
            <IngredientBar ratio={amounts[index] / scale[scale.length - 1]} color={color} />
          </View>
        ))}
      </View>
      <View style={styles.marks}>
        {scale.map((mark) => (
          <AppText key={mark} style={styles.label}>
            {toNumber(mark, ALL_DIGITS)}
          </AppText>
        ))}
      </View>
      {count > ROWS_AT_FIRST && (
        <SeeAll onPress={() => setShowsAll(!showsAll)}>
          {t(showsAll ? 'fields.compliance.hideAllIngredients' : 'fields.compliance.seeAllIngredients', { count })}
        </SeeAll>
      )}
    </View>
  );
}

function IngredientBar({ ratio, color }: { ratio: number; color: string }) {
  const grow = useAnimatedStyle(() => ({ width: withTiming(`${ratio * 100}%`, { duration: 300 }) }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, grow]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { gap: 16, paddingVertical: 4 },
  marks: { flexDirection: 'row', justifyContent: 'space-between' },
  mark: { width: 1, height: '100%', borderLeftWidth: 1, borderStyle: 'dashed', borderColor: COLOR_BLACK_8 },
  name: { fontSize: 16, lineHeight: 20 },
  track: { height: 8, marginTop: 8 },
  fill: { height: 8, width: 0 },
  label: { marginTop: 6, fontSize: 12, lineHeight: 16, color: COLOR_SCALE_GRAY },
});

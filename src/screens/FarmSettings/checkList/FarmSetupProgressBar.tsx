import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useFarmSetupList } from '@/farm/setup/data';
import { type FarmSetupStep, getProgressPercentage } from '@/farm/setup/steps';
import { useIntl } from '@/i18n';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { CheckmarkLongIcon, ChevronDownIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_GREEN, COLOR_LIGHT_GREEN, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

const BLOCK_HEIGHT = 48;
const ITEM_HEIGHT = 32;
const BOTTOM_PADDING = 11;

/** How much of the farm's setup is done. A press shows its steps. */
export function FarmSetupProgressBar() {
  const [isOpen, setOpen] = useState(false);
  const steps = useFarmSetupList();
  const height = BLOCK_HEIGHT + (isOpen ? steps.length * ITEM_HEIGHT + BOTTOM_PADDING : 0);
  return (
    <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
      <Animated.View style={[styles.card, { height, transitionProperty: 'height', transitionDuration: 500 }]}>
        <ProgressTitle isOpen={isOpen} percentage={getProgressPercentage(steps)} />
        <View aria-hidden={!isOpen}>
          <Divider style={styles.line} />
          {steps.map((step, index) => (
            <ProgressStep key={step.id} {...step} isLast={index === steps.length - 1} />
          ))}
        </View>
      </Animated.View>
    </Touchable>
  );
}

function ProgressTitle({ isOpen, percentage }: { isOpen: boolean; percentage: number }) {
  const { t } = useIntl();
  const fill = { width: `${percentage}%`, transitionProperty: 'width', transitionDuration: 300 } as const;
  const turn = { transform: [{ rotate: isOpen ? '180deg' : '0deg' }], transitionProperty: 'transform' } as const;
  return (
    <View style={styles.title}>
      <AppText {...BAR_TEXT}>
        {t('location.farmSettings.farmSetup.title')}{' '}
        <AppText weight="bold" style={styles.percentage}>
          {percentage}%
        </AppText>
      </AppText>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, fill]} />
      </View>
      <Animated.View style={[turn, { transitionDuration: 300 }]}>
        <ChevronDownIcon color={COLOR_BLACK_60} />
      </Animated.View>
    </View>
  );
}

function ProgressStep({ text, isDone, isLast }: FarmSetupStep & { isLast: boolean }) {
  const { t } = useIntl();
  return (
    <View style={[styles.step, !isLast && styles.ruled]}>
      <AppText {...BAR_TEXT} numberOfLines={1} style={[styles.text, !isDone && styles.open]}>
        {t(`location.farmSettings.farmSetup.${text}`)}
      </AppText>
      {isDone && <CheckmarkLongIcon width={14} height={14} color={COLOR_GREEN} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: BLOCK_HEIGHT - 2, // the card's border
    paddingLeft: 16,
    paddingRight: 20,
  },
  percentage: { color: COLOR_GREEN },
  track: { flex: 1, height: 4, borderRadius: 2, backgroundColor: COLOR_BLACK_12 },
  fill: { height: 4, borderRadius: 2, backgroundColor: COLOR_LIGHT_GREEN },
  line: { marginVertical: 2 },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: ITEM_HEIGHT,
    paddingHorizontal: 16,
  },
  ruled: { borderBottomWidth: 1, borderColor: COLOR_BLACK_12 },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 16 },
  open: { color: COLOR_BLACK_60 },
});

import { ScrollView, StyleSheet } from 'react-native';
import type { IrrigationSystemEnum } from '@/core/schema/enums';
import { IRRIGATION_SYSTEMS, SYSTEM_TYPES } from '@/farm/irrigation/systems';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { CenterView, COLUMN } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_MAIN, COLOR_MAIN_12 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

type SystemGridProps = { selected?: IrrigationSystemEnum; onPress: (type: IrrigationSystemEnum) => void };

/** What a zone can be watered with */
export function SystemGrid({ selected, onPress }: SystemGridProps) {
  const { t } = useIntl();
  return (
    <ScrollView contentContainerStyle={[COLUMN, styles.grid]}>
      {SYSTEM_TYPES.map((type) => {
        const { Icon } = IRRIGATION_SYSTEMS[type];
        return (
          <Touchable
            key={type}
            aria-selected={type === selected}
            onPress={() => onPress(type)}
            style={[styles.tile, type === selected && styles.selected]}
          >
            <CenterView style={styles.circle}>
              <Icon color={COLOR_MAIN} />
            </CenterView>
            <AppText weight="bold" numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.6} style={styles.name}>
              {t(`irrigation.system.type.${type}`)}
            </AppText>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 16 },
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    maxWidth: '49%',
    minHeight: 112,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  selected: { borderColor: COLOR_MAIN, backgroundColor: COLOR_MAIN_12 },
  circle: { width: 40, height: 40, borderRadius: 20, borderWidth: 1, borderColor: COLOR_BLACK_12 },
  name: { marginTop: 8, fontSize: 16, textAlign: 'center' },
});

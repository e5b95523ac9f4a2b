import { StyleSheet, View } from 'react-native';
import { PolygonTypeEnum, SIG_PAC_SELECT_FIELD, useDrawFieldStore, type DrawingMode } from '@/farm/fieldDrawing';
import { useIntl, type TextKey } from '@/i18n';
import { DrawCircle, DrawShapeIcon, SelectFieldMapIcon, type Icon } from '@/ui/icons';
import { COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { MapButton } from './MapButton';

/** The name is what a screen reader says. */
const buttons: Record<DrawingMode, { ModeIcon: Icon; name: TextKey }> = {
  [PolygonTypeEnum.Shape]: { ModeIcon: DrawShapeIcon, name: 'labels.drawZone' },
  [PolygonTypeEnum.Circle]: { ModeIcon: DrawCircle, name: 'labels.radius' },
  [PolygonTypeEnum.Fields]: { ModeIcon: SelectFieldMapIcon, name: 'fields.tabName' },
  [SIG_PAC_SELECT_FIELD]: { ModeIcon: SelectFieldMapIcon, name: 'labels.sourceSigPac' },
};

export function PolygonTypeSwitcher({ modes }: { modes: readonly DrawingMode[] }) {
  const { t } = useIntl();
  const current = useDrawFieldStore((map) => map.polygonType);
  const setPolygonType = useDrawFieldStore((map) => map.setPolygonType);
  return (
    <View style={styles.column} accessibilityRole="radiogroup">
      {modes.map((mode) => {
        const { ModeIcon, name } = buttons[mode];
        const isCurrent = mode === current;
        return (
          <MapButton
            key={mode}
            accessibilityRole="radio"
            accessibilityLabel={t(name)}
            aria-checked={isCurrent}
            onPress={() => setPolygonType(mode)}
            style={isCurrent && styles.current}
          >
            <ModeIcon color={isCurrent ? COLOR_MAIN : COLOR_BLACK_60} />
          </MapButton>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  // The colour of thin lines says little in the sun.
  current: { borderWidth: 3, borderColor: COLOR_MAIN },
});

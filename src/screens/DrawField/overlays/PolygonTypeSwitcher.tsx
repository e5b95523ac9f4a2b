import { StyleSheet, View } from 'react-native';
import { PolygonTypeEnum, SIG_PAC_SELECT_FIELD, useDrawFieldStore, type DrawingMode } from '@/farm/fieldDrawing';
import { DrawCircle, DrawShapeIcon, SelectFieldMapIcon, type Icon } from '@/ui/icons';
import { COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { MapButton } from './MapButton';

const icons: Record<DrawingMode, Icon> = {
  [PolygonTypeEnum.Shape]: DrawShapeIcon,
  [PolygonTypeEnum.Circle]: DrawCircle,
  [PolygonTypeEnum.Fields]: SelectFieldMapIcon,
  [SIG_PAC_SELECT_FIELD]: SelectFieldMapIcon,
};

export function PolygonTypeSwitcher({ modes }: { modes: readonly DrawingMode[] }) {
  const current = useDrawFieldStore((map) => map.polygonType);
  const setPolygonType = useDrawFieldStore((map) => map.setPolygonType);
  return (
    <View style={styles.column} accessibilityRole="radiogroup">
      {modes.map((mode) => {
        const ModeIcon = icons[mode];
        const isCurrent = mode === current;
        return (
          <MapButton
            key={mode}
            testID={mode}
            accessibilityRole="radio"
            aria-checked={isCurrent}
            onPress={() => setPolygonType(mode)}
          >
            <ModeIcon color={isCurrent ? COLOR_MAIN : COLOR_BLACK_60} />
          </MapButton>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 8 } });

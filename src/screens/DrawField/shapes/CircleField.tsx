import { StyleSheet } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import { useCircleFieldStore } from '@/farm/fieldDrawing';
import type { Coords } from '@/lib/geometry';
import { Circle, Marker } from '@/map';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK, COLOR_BLACK_60, COLOR_MAIN, COLOR_MAIN_16, COLOR_WHITE, COLOR_WHITE_68 } from '@/ui/theme';
import { useRadiusText } from '../useRadiusText';
import { FieldVertex } from './ShapeField';

/** Below the centre, with a gap */
const RADIUS_BLOCK_ANCHOR = { x: 0.5, y: -0.8 };

type CircleProps = { center: Coords; radius: number };

/** The circle being drawn, with its radius */
export function CircleField() {
  const { center, radius, isCompleted } = useCircleFieldStore(
    useShallow((circle) => ({
      center: circle.center,
      radius: circle.radius,
      isCompleted: circle.isCircleDrawingCompleted,
    })),
  );
  const radiusText = useRadiusText();
  if (!center) return null;
  const { setIsDraggingByCenter, setCenter, recordHistory } = useCircleFieldStore.getState();
  return (
    <>
      {isCompleted ? (
        <CompletedCircle center={center} radius={radius} />
      ) : (
        <NotCompletedCircle center={center} radius={radius} />
      )}
      <FieldVertex
        coordinate={center}
        draggable={isCompleted}
        hasMargin={isCompleted}
        onDragStart={({ coordinate }) => {
          setIsDraggingByCenter(true);
          setCenter(coordinate);
        }}
        onDrag={({ coordinate }) => setCenter(coordinate)}
        onDragEnd={() => {
          setIsDraggingByCenter(false);
          recordHistory();
        }}
      />
      <Marker coordinate={center} anchor={RADIUS_BLOCK_ANCHOR}>
        <AppText style={styles.radius}>r = {radiusText}</AppText>
      </Marker>
    </>
  );
}

/** With a dark rim, to stand out from any ground */
const CompletedCircle = (circle: CircleProps) => (
  <>
    <Circle {...circle} strokeColor={COLOR_BLACK} strokeWidth={6} zIndex={10} />
    <Circle {...circle} fillColor={COLOR_MAIN_16} strokeColor={COLOR_MAIN} strokeWidth={4} zIndex={11} />
  </>
);

const NotCompletedCircle = (circle: CircleProps) => (
  <Circle {...circle} fillColor={COLOR_MAIN_16} strokeColor={COLOR_WHITE_68} strokeWidth={4} />
);

const styles = StyleSheet.create({
  radius: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    color: COLOR_WHITE,
    backgroundColor: COLOR_BLACK_60,
  },
});

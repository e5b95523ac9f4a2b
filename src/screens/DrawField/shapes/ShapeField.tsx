import { StyleSheet, View } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import { DrawingStateEnum, findCrossings, useDrawFieldStore, useShapeFieldStore } from '@/farm/fieldDrawing';
import { POLYGON_MIN_POINTS_COUNT } from '@/lib/fieldLimits';
import type { Coords } from '@/lib/geometry';
import { BigWarningIcon, Marker, Polygon, Polyline, type MarkerProps } from '@/map';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK, COLOR_MAIN, COLOR_MAIN_16, COLOR_WHITE_38, COLOR_WHITE_68 } from '@/ui/theme';

/** The polygon being drawn */
export function ShapeField() {
  const { points, polygon, draggingPolygon, drawingState } = useShapeFieldStore(
    useShallow(({ points, polygon, draggingPolygon, drawingState }) => ({
      points,
      polygon,
      draggingPolygon,
      drawingState,
    })),
  );
  const isComplete = drawingState === DrawingStateEnum.COMPLETE;
  const outline = (isComplete ? (draggingPolygon ?? polygon) : points) ?? [];
  return (
    <>
      {!draggingPolygon && outline.length >= POLYGON_MIN_POINTS_COUNT && <FieldFill coordinates={outline} />}
      {!isComplete && points.length > 0 && <GuideLines first={points[0]} last={points[points.length - 1]} />}
      {outline.length > 1 && <FieldEdge coordinates={outline} />}
      <FieldPoints isDraggable={isComplete} />
      <CrossingMarks outline={outline} />
    </>
  );
}

export const FieldFill = ({ coordinates }: { coordinates: readonly Coords[] }) => (
  <Polygon coordinates={coordinates} fillColor={COLOR_MAIN_16} />
);

/** An edge with a dark rim, to stand out from any ground */
export const FieldEdge = ({ coordinates }: { coordinates: readonly Coords[] }) => (
  <>
    <Polyline coordinates={coordinates} strokeColor={COLOR_BLACK} strokeWidth={5} zIndex={10} />
    <Polyline coordinates={coordinates} strokeColor={COLOR_MAIN} strokeWidth={3} zIndex={11} />
  </>
);

/** Where the next edges would run: they follow the map, and nothing else of the drawing does. */
function GuideLines({ first, last }: { first: Coords; last: Coords }) {
  const mapCenter = useDrawFieldStore((map) => map.mapCenter);
  if (!mapCenter) return null;
  return (
    <>
      {first !== last && <Polyline coordinates={[first, mapCenter]} strokeColor={COLOR_WHITE_38} strokeWidth={5} />}
      <Polyline coordinates={[last, mapCenter]} strokeColor={COLOR_WHITE_68} strokeWidth={5} />
    </>
  );
}

function FieldPoints({ isDraggable }: { isDraggable: boolean }) {
  const points = useShapeFieldStore((shape) => shape.points);
  const { setDraggingPointIndex, onDragStart, onDrag, onDragEnd } = useShapeFieldStore.getState();
  return points.map((point, index) => (
    <FieldVertex
      key={index}
      coordinate={point}
      draggable={isDraggable}
      hasMargin={isDraggable || (index === 0 && points.length >= POLYGON_MIN_POINTS_COUNT)} // pressed to finish
      onDragStart={({ coordinate }) => {
        setDraggingPointIndex(index);
        onDragStart(coordinate);
      }}
      onDrag={({ coordinate }) => onDrag(coordinate)}
      onDragEnd={({ coordinate }) => onDragEnd(coordinate)}
    />
  ));
}

/** Shows where the outline crosses itself: it can't be saved like that. */
const CrossingMarks = ({ outline }: { outline: readonly Coords[] }) =>
  findCrossings(outline).map((crossing, index) => (
    <Marker key={index} coordinate={crossing}>
      <BigWarningIcon />
    </Marker>
  ));

type FieldVertexProps = Omit<MarkerProps, 'children'> & { /** Room for a thumb around it */ hasMargin: boolean };

/** A corner, or the centre of a circle */
export const FieldVertex = ({ hasMargin, ...rest }: FieldVertexProps) => (
  <Marker {...rest}>
    <CenterView style={hasMargin ? styles.thumb : styles.tight}>
      <View style={styles.dot} />
    </CenterView>
  </Marker>
);

const styles = StyleSheet.create({
  tight: { width: 24, height: 24 },
  thumb: { width: 44, height: 44 },
  dot: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: COLOR_BLACK,
    backgroundColor: COLOR_MAIN,
  },
});

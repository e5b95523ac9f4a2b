import { memo, type ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Coords } from '@/lib/geometry';
import { ChartSmallIcon, GpsIcon } from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { HitArea } from '@/ui/touch/HitArea';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import {
  COLOR_BG_DARK,
  COLOR_BLACK,
  COLOR_BLACK_12,
  COLOR_BLACK_60,
  COLOR_MAIN,
  COLOR_ORANGE,
  COLOR_ORANGE_24,
  COLOR_WHITE,
  COLOR_WHITE_16,
  COLOR_WHITE_20,
  COLOR_WHITE_38,
  COLOR_WHITE_70,
} from '@/ui/theme';
import { Marker } from './adapter';
import type { ShapeLook } from './shapeData';
import type { MarkerProps } from './types';
import { Circle, Polygon, Polyline, type CircleProps, type PolygonProps, type PolylineProps } from './Shapes';

export type FieldState = {
  /** Shown, but not the one in focus */
  secondary?: boolean;
  /** Can't be chosen here */
  unselectable?: boolean;
  /** An irrigation zone among fields that are secondary */
  contrasted?: boolean;
  /** An irrigation zone among shapes that can't be chosen */
  contrastedUnselectable?: boolean;
};

const dark = { edgeColor: COLOR_BLACK_60 };
const looks = {
  unselectableContrasted: { fillColor: COLOR_WHITE_16, strokeColor: COLOR_WHITE, strokeWidth: 1, ...dark },
  unselectable: { fillColor: COLOR_BLACK_12, strokeColor: COLOR_BLACK_60, strokeWidth: 1, edgeColor: COLOR_WHITE_70 },
  secondaryContrasted: { fillColor: COLOR_WHITE_38, strokeColor: COLOR_WHITE, strokeWidth: 1, ...dark },
  secondary: { fillColor: COLOR_WHITE_20, strokeColor: COLOR_WHITE, strokeWidth: 1, ...dark },
  primary: { fillColor: COLOR_ORANGE_24, strokeColor: COLOR_ORANGE, strokeWidth: 1, ...dark },
} satisfies Record<string, ShapeLook>;

export function getFieldLook({ secondary, unselectable, contrasted, contrastedUnselectable }: FieldState): ShapeLook {
  if (unselectable) return contrastedUnselectable ? looks.unselectableContrasted : looks.unselectable;
  if (secondary) return contrasted ? looks.secondaryContrasted : looks.secondary;
  return looks.primary;
}

/** A single field. `FieldShapes` draws many. */
export function FieldPolygon({
  secondary,
  unselectable,
  contrasted,
  contrastedUnselectable,
  ...rest
}: FieldState & PolygonProps) {
  const look = getFieldLook({ secondary, unselectable, contrasted, contrastedUnselectable });
  return <Polygon {...look} {...rest} />;
}

export const FieldCircle = ({ center, ...rest }: Omit<CircleProps, 'center'> & { center?: Coords | null }) =>
  center ? <Circle {...looks.primary} center={center} {...rest} /> : null;

export const TrackLine = memo((props: PolylineProps) => (
  <Polyline strokeColor={COLOR_MAIN} strokeWidth={2} edgeColor={COLOR_WHITE} edgeWidth={2} {...props} />
));

type PlainMarkerProps = Omit<MarkerProps, 'children'>;

/** Where the driver is */
export const DriverMarker = memo((props: PlainMarkerProps) => (
  <Marker {...props}>
    <View style={styles.driver} />
  </Marker>
));

/** Estimates and traps noted at a place */
export const FieldMonitoringMarker = (props: PlainMarkerProps) => (
  <Marker {...props}>
    <CenterView style={styles.monitoring}>
      <HitArea slop={hitSlop(8)} />
      <ChartSmallIcon color={COLOR_MAIN} />
    </CenterView>
  </Marker>
);

/** A dark band with something to read, laid over a map */
export const OverlayBlock = ({ style, ...rest }: ComponentProps<typeof View>) => (
  <View {...rest} style={[styles.overlay, style]} />
);

type FindMeButtonProps = Omit<ComponentProps<typeof Touchable>, 'children'> & { iconColor?: string; iconSize?: number };

export const FindMeButton = memo(({ style, iconColor = COLOR_WHITE_70, iconSize = 18, ...rest }: FindMeButtonProps) => (
  <Touchable {...rest} style={[styles.corner, styles.findMe, style]}>
    <GpsIcon color={iconColor} width={iconSize} height={iconSize} />
  </Touchable>
));

/** Offered to map controls inside containers that follow gestures: there the button's place belongs to a view of its own. */
export const GestureFindMeButton = memo(
  ({
    containerStyle,
    style,
    iconColor = COLOR_WHITE,
    iconSize = 18,
    ...rest
  }: FindMeButtonProps & { containerStyle?: StyleProp<ViewStyle> }) => (
    <View style={[styles.corner, containerStyle]}>
      <Touchable {...rest} style={[styles.findMe, style]}>
        <GpsIcon color={iconColor} width={iconSize} height={iconSize} />
      </Touchable>
    </View>
  ),
);

const styles = StyleSheet.create({
  driver: {
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: COLOR_WHITE,
    backgroundColor: '#007aff',
  },
  monitoring: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK,
    backgroundColor: COLOR_WHITE,
  },
  overlay: {
    position: 'absolute',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: 'rgba(0,0,0,0.48)',
  },
  corner: { position: 'absolute', right: 8, bottom: 8, width: 40, height: 40 },
  findMe: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_BG_DARK,
  },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { AppText, BAR_TEXT } from '../../AppText';
import {
  COLOR_BLACK_12,
  COLOR_GREEN,
  COLOR_MAIN,
  COLOR_MAIN_12,
  COLOR_MAIN_12_NO_OPACITY,
  COLOR_MAIN_70,
  COLOR_WHITE,
} from '../../theme';
import { OpacityPressable } from '../../touch/OpacityPressable';
import { getArrowPath } from './getArrowPath';

export type Stat = {
  id?: string;
  label: string;
  /** The figure, as it is to be read. */
  labelValue: string;
  onPress?: (id: string, wasActive: boolean) => void;
  active?: boolean;
};

/** Styles the value of the cell at one position of each card. */
export type CellStyle = { position: number; style: StyleProp<TextStyle> };

type StatsCardItemProps = Stat & {
  index: number;
  statsLength: number;
  cellStyle?: CellStyle;
  /** Of a cell in a chain of arrows */
  arrowWidth?: number;
};

export function StatsCardItem({
  id,
  label,
  labelValue,
  onPress,
  active = false,
  index,
  statsLength,
  cellStyle,
  arrowWidth,
}: StatsCardItemProps) {
  const Item = arrowWidth ? ArrowItem : PlainItem;
  return (
    <Item
      width={arrowWidth}
      active={active}
      index={index}
      statsLength={statsLength}
      onPress={onPress && id ? () => onPress(id, active) : undefined}
    >
      <AppText
        weight="bold"
        {...BAR_TEXT}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.value, cellStyle?.position === index && cellStyle.style]}
      >
        {labelValue}
      </AppText>
      <AppText {...BAR_TEXT} numberOfLines={arrowWidth ? 1 : 3} adjustsFontSizeToFit style={styles.label}>
        {label}
      </AppText>
    </Item>
  );
}

type ItemProps = {
  onPress?: () => void;
  active: boolean;
  index: number;
  statsLength: number;
  width?: number;
  children: ReactNode;
};

const PlainItem = ({ onPress, active, index, statsLength, children }: ItemProps) => (
  <OpacityPressable
    disabled={!onPress}
    onPress={onPress}
    aria-selected={active}
    style={[
      styles.cell,
      styles.box,
      index === 0 && styles.first,
      index === statsLength - 1 && styles.last,
      // One line between two cells.
      index === 0 && statsLength > 1 && styles.openRight,
      index === statsLength - 1 && statsLength > 2 && styles.openLeft,
      active && styles.active,
    ]}
  >
    {children}
  </OpacityPressable>
);

const CELL_HEIGHT = 56;

const ArrowItem = ({ onPress, active, index, width = 0, children }: ItemProps) => (
  <OpacityPressable disabled={!onPress} onPress={onPress} aria-selected={active} style={[styles.cell, styles.arrow]}>
    <Svg width={width} height={CELL_HEIGHT} style={[styles.outline]}>
      <Path
        d={getArrowPath(index, width)}
        strokeWidth={1}
        fill={active ? COLOR_MAIN_12_NO_OPACITY : COLOR_WHITE}
        stroke={active ? COLOR_MAIN : COLOR_BLACK_12}
      />
    </Svg>
    <View style={[styles.arrowContent, index === 0 ? styles.besideTip : styles.besideNotch]}>{children}</View>
  </OpacityPressable>
);

const RADIUS = 8;

const styles = StyleSheet.create({
  value: { fontSize: 14, color: COLOR_GREEN },
  label: { fontSize: 12, textAlign: 'center' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    minHeight: CELL_HEIGHT,
    paddingHorizontal: 1,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  first: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  last: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  openRight: { borderRightWidth: 0 },
  openLeft: { borderLeftWidth: 0 },
  active: { borderLeftWidth: 1, borderRightWidth: 1, borderColor: COLOR_MAIN_70, backgroundColor: COLOR_MAIN_12 },
  arrow: { height: CELL_HEIGHT },
  outline: { position: 'absolute', top: 0, left: 0 },
  arrowContent: {
    maxWidth: '100%',
    height: CELL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 5,
    paddingRight: 10,
  },
  besideTip: { marginRight: 5 },
  besideNotch: { marginLeft: 5 },
});

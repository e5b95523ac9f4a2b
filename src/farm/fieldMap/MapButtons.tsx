import { type ReactNode, startTransition, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE, elevation } from '@/ui/theme';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';
import { FIELD_FILTER_HEIGHT } from './sizes';

type MapButtonsProps = {
  title: string;
  /** There is no map to press them on: the list is there for everybody. */
  isPinned?: boolean;
  children: (close: () => void) => ReactNode;
};

/**
 * What can be pressed on a map, for a keyboard and for who listens: a point that nobody sees, until it is reached. Then the
 * list stands there, and only then is it made: a farm can have thousands of fields.
 */
export function MapButtons({ title, isPinned = false, children }: MapButtonsProps) {
  const [isMade, setMade] = useState(false);
  const [isReached, setOpen] = useState(false);
  const isOpen = isReached || isPinned;
  const open = () => {
    setMade(true);
    setOpen(true);
  };
  /** Later than the focus of the next row: between two rows the list stays. */
  const leave = () => startTransition(() => setOpen(false));
  return (
    <View onFocus={open} onBlur={leave} style={[styles.place, isOpen ? styles.open : styles.hidden]}>
      <Touchable aria-expanded={isOpen} onPress={open} style={styles.row}>
        <AppText weight="bold">{title}</AppText>
      </Touchable>
      {(isMade || isPinned) && <ScrollView>{children(() => setOpen(false))}</ScrollView>}
    </View>
  );
}

type MapButtonProps = Omit<TouchableProps, 'style' | 'children'> & { isSelected?: boolean; children: string };

export const MapButton = ({ isSelected, children, ...rest }: MapButtonProps) => (
  <Touchable aria-selected={isSelected} {...rest} style={styles.row}>
    <AppText weight={isSelected ? 'bold' : 'regular'}>{children}</AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, top: FIELD_FILTER_HEIGHT, zIndex: 20, overflow: 'hidden' }, // over the markers
  hidden: { width: 1, height: 1 },
  open: {
    width: 280,
    maxWidth: '85%',
    maxHeight: '50%',
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
    ...elevation(6),
  },
  row: { paddingVertical: 10, paddingHorizontal: 16 },
});

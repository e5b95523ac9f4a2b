import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, type View } from 'react-native';
import { AppText } from '../AppText';
import type { Icon } from '../icons/icon';
import { CenterView } from '../layout';

type EmptyPlaceProps = Omit<ComponentProps<typeof View>, 'children'> & {
  /** Leaves out the drawing for a place within a screen. */
  Picture?: Icon;
  title?: string;
  message: ReactNode;
  /** The next step */
  children?: ReactNode;
};

/** A window lower than this is a phone held sideways: the words come first. */
const HEIGHT_FOR_PICTURE = 480;

/** What stands where there is nothing to see, and says why: a drawing, a sentence, the next step. */
export function EmptyPlace({ Picture, title, message, children, style, ...rest }: EmptyPlaceProps) {
  const hasRoom = useWindowDimensions().height >= HEIGHT_FOR_PICTURE;
  return (
    <CenterView {...rest} style={[styles.inset, style]}>
      {Picture && hasRoom && <Picture style={styles.picture} />}
      {!!title && (
        <AppText weight="bold" style={styles.title}>
          {title}
        </AppText>
      )}
      {message}
      {children}
    </CenterView>
  );
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16 },
  picture: { marginBottom: 16 },
  title: { fontSize: 20, textAlign: 'center' },
});

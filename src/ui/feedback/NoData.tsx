import type { ComponentProps } from 'react';
import { StyleSheet, type View } from 'react-native';
import { AppText } from '../AppText';
import { NoResultsPicture, NothingYetPicture } from '../brand/illustrations/states';
import { OutlinedButton } from '../controls/buttons';
import { COLOR_BLACK_60, COLOR_MAIN } from '../theme';
import { EmptyPlace } from './EmptyPlace';

type NoDataProps = ComponentProps<typeof View> & {
  title?: string;
  /** There are records, but a search or a filter leaves none of them. */
  isFiltered?: boolean;
};

/** What a list says when it holds nothing. */
export const NoData = ({ title, isFiltered = false, children, ...rest }: NoDataProps) => (
  <EmptyPlace
    {...rest}
    Picture={isFiltered ? NoResultsPicture : NothingYetPicture}
    title={title}
    message={<AppText style={styles.message}>{children}</AppText>}
  />
);

/** The same, with a message that leads somewhere. */
export const NoDataPressable = ({ title, children, onPress, ...rest }: NoDataProps & { onPress: () => void }) => (
  <EmptyPlace
    {...rest}
    Picture={NothingYetPicture}
    title={title}
    message={
      <OutlinedButton onPress={onPress} style={styles.button} textStyle={styles.buttonLabel}>
        {children}
      </OutlinedButton>
    }
  />
);

const styles = StyleSheet.create({
  message: { marginTop: 8, fontSize: 16, lineHeight: 24, textAlign: 'center', color: COLOR_BLACK_60 },
  button: { marginTop: 16, marginRight: 0, minHeight: 44, paddingHorizontal: 16 },
  buttonLabel: { fontSize: 16, color: COLOR_MAIN },
});

import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { ChevronRightIcon } from '@/ui/icons';
import { COLOR_BLACK_87, COLOR_YELLOW, elevation } from '@/ui/theme';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';
import { useIsPulled } from './SwipeableWrapper';

type GuideButtonComponentProps = Omit<TouchableProps, 'children'> & { title: string; description: string };

/** The yellow card that leads to the next step */
export const GuideButtonComponent = ({ title, description, style, ...rest }: GuideButtonComponentProps) => (
  <Touchable {...rest} disabled={useIsPulled()} style={[styles.card, style]}>
    <View style={styles.texts}>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.description}>{description}</AppText>
    </View>
    <ChevronRightIcon color={COLOR_BLACK_87} />
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    ...elevation(3),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: COLOR_YELLOW,
  },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 24 },
  description: { fontSize: 16, lineHeight: 20 },
});

import { NavigationContext } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, type Ref, use } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { FootButton } from './controls/FootButton';
import { MarkedInputsContext, useMarkedInputs } from './forms/inputs/markedInputs';
import { useWayToMarked } from './forms/inputs/wayToMarked';
import { useKept } from './forms/keptForms';
import type { Missing } from './forms/missing';
import { AppHeader } from './headers/AppHeader';
import { ActionButton } from './headers/buttons';
import { COLUMN, SafeScreenContainer } from './layout';
import { RESTING, useScreenRest } from './savingScreen';
import { COLOR_YELLOW_WARNING, COLOR_YELLOW_WARNING_17 } from './theme';

type HeaderProps = Pick<
  ComponentProps<typeof AppHeader>,
  'title' | 'subtitle' | 'modal' | 'backHandler' | 'headerLeft' | 'headerRight'
>;
type FormScreenProps = HeaderProps & {
  /**
   * The button that leads on. It is grey as long as something is missing: an input that is marked, or where nothing can
   * be marked, what `missing` lists. A press says what, and leads to the first mark. Without it the form is only to be
   * read.
   */
  action?: { label: string; onPress: (() => void) | undefined; missing?: Missing };
  /**
   * Buttons of its own under the form, in place of that one. They are grey while the form is held in that way, and a press
   * on them says why.
   */
  renderFoot?: (isHeld: boolean, sayWhy: () => void) => ReactNode;
  /** Puts the button under the form, where a thumb reaches; the header's right side is free then. */
  actionAtFoot?: boolean;
  /** Moves the inputs by hand. */
  scrollRef?: Ref<ScrollView>;
  contentStyle?: StyleProp<ViewStyle>;
  /** For a list that scrolls by itself */
  hasOwnScroll?: boolean;
  children: ReactNode;
};

/**
 * A screen that asks for something: its inputs scroll clear of the keyboard, and its button leads on. While a save of
 * the screen runs (`useSave`), the button shows it, the inputs rest and the way back waits.
 */
export function FormScreen({
  action,
  renderFoot,
  actionAtFoot = false,
  scrollRef,
  contentStyle,
  hasOwnScroll = false,
  children,
  headerRight,
  ...header
}: FormScreenProps) {
  const isSaving = useScreenRest();
  useKept('frame', true); // rows that are edited in a list have none: they would be closed after a restart
  const navigation = use(NavigationContext);
  const { marks, isHeld, mark, reason } = useMarkedInputs(action?.missing);
  const { scrollView, sayWhy, timesAsked } = useWayToMarked(reason, marks, scrollRef, !hasOwnScroll);
  const isGrey = !action?.onPress || isHeld;
  const shownReason = timesAsked > 0 && reason && isGrey && (
    // Made anew, it is read out anew.
    <AppText key={timesAsked} accessibilityRole="alert" style={styles.reason}>
      {reason}
    </AppText>
  );
  const button = {
    busy: isSaving,
    disabled: isGrey && !isSaving,
    onGreyPress: reason ? sayWhy : undefined,
    // A second press can reach a screen that is sliding away.
    onPress: () => (navigation?.isFocused() ?? true) && action?.onPress?.(),
    children: action?.label,
  };
  const isHeaderAction = action !== undefined && !actionAtFoot;
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader {...header} headerRight={isHeaderAction ? <ActionButton {...button} /> : headerRight} />
      {isHeaderAction && shownReason}
      <MarkedInputsContext value={mark}>
        <View {...(isSaving && RESTING)} style={styles.form}>
          {hasOwnScroll ? (
            children
          ) : (
            <ScrollView
              ref={scrollView}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={[COLUMN, styles.content, contentStyle]}
            >
              {children}
            </ScrollView>
          )}
        </View>
      </MarkedInputsContext>
      {!isHeaderAction && shownReason}
      {renderFoot?.(isHeld, sayWhy)}
      {actionAtFoot && action && <FootButton testID="nextButton" {...button} />}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  reason: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: COLOR_YELLOW_WARNING,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    backgroundColor: COLOR_YELLOW_WARNING_17,
  },
  content: { padding: 16 },
});

import { NavigationContext } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, type Ref, use } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from './AppText';
import { AppButton } from './controls/buttons';
import { useWayToMarked } from './forms/inputs/wayToMarked';
import { MarkedInputsContext, useMarkedInputs } from './forms/inputs/markedInputs';
import { AppHeader } from './headers/AppHeader';
import { ActionButton } from './headers/buttons';
import { COLUMN, SafeScreenContainer } from './layout';
import { RESTING, useScreenRest } from './savingScreen';
import { COLOR_BLACK_12, COLOR_BLACK_38, COLOR_YELLOW_WARNING, COLOR_YELLOW_WARNING_17 } from './theme';
import { useIsCramped } from './windowSize';

type HeaderProps = Pick<
  ComponentProps<typeof AppHeader>,
  'title' | 'subtitle' | 'modal' | 'backHandler' | 'headerLeft' | 'headerRight'
>;
type FormScreenProps = HeaderProps & {
  /**
   * The button that leads on. It is grey as long as something is missing, and a press leads to the first input that is
   * marked. Without it the form is only to be read.
   */
  action?: { label: string; onPress: (() => void) | undefined };
  /**
   * Buttons of its own under the form, in place of that one. They are grey while an input can't be read, and a press on
   * them says why.
   */
  renderFoot?: (isAnyMarked: boolean, sayWhy: () => void) => ReactNode;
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
  const isCramped = useIsCramped();
  const navigation = use(NavigationContext);
  const { t } = useIntl();
  const { marks, isAnyMarked, mark } = useMarkedInputs();
  const { scrollView, sayWhy, isReasonShown } = useWayToMarked(marks, scrollRef, !hasOwnScroll);
  const reason = isReasonShown && (
    <AppText accessibilityRole="alert" style={styles.reason}>
      {t('labels.markedIsMissing')}
    </AppText>
  );
  const button = {
    busy: isSaving,
    disabled: (!action?.onPress || isAnyMarked) && !isSaving,
    onGreyPress: sayWhy,
    // A second press can reach a screen that is sliding away.
    onPress: () => (navigation?.isFocused() ?? true) && action?.onPress?.(),
    children: action?.label,
  };
  const hasFoot = actionAtFoot || renderFoot !== undefined;
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader {...header} headerRight={action && !actionAtFoot ? <ActionButton {...button} /> : headerRight} />
      {!hasFoot && reason}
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
      {hasFoot && reason}
      {renderFoot?.(isAnyMarked, sayWhy)}
      {actionAtFoot && (
        <AppButton
          {...button}
          style={[styles.foot, isCramped && styles.wholeFoot, button.disabled && styles.greyFoot]}
          textStyle={button.disabled && styles.greyLabel}
        />
      )}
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
  foot: { alignSelf: 'center', minWidth: 200, marginVertical: 24 },
  wholeFoot: { alignSelf: 'stretch', minWidth: 0, marginHorizontal: 16 },
  greyFoot: { opacity: 1, backgroundColor: COLOR_BLACK_12 },
  greyLabel: { color: COLOR_BLACK_38 },
});

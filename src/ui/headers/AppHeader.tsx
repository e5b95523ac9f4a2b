import { Children, isValidElement, type ReactNode } from 'react';
import { Pressable, StatusBar, StyleSheet, useWindowDimensions } from 'react-native';
import { AppText, BAR_TEXT } from '../AppText';
import { useColumnWidth } from '../layout';
import { HitArea } from '../touch/HitArea';
import { hitSlop } from '../touch/hitSlop';
import { useIsCramped } from '../windowSize';
import { BaseHeader, type BaseHeaderProps } from './BaseHeader';
import { ActionButton, BackButton, CloseButton } from './buttons';
import { MODAL_NEEDS_SAFE_AREA_TOP } from './constants';
import { getSideWidth, getTitleSize, getTitleWidth, placeTitle } from './sideWidth';
import { useScreenTitle } from './useScreenTitle';

type AppHeaderProps = Omit<BaseHeaderProps, 'children' | 'inColumn'> & {
  title?: string;
  subtitle?: string | null;
  /** Of a screen that slides in over another one: a cross in place of the arrow. */
  modal?: boolean;
  onTitlePress?: () => void;
  /** What the cross of a modal screen does in place of going back. The arrow always goes back. */
  backHandler?: () => void;
  /** False for the header of a dialog: the status bar and the title belong to the screen below. */
  handleStatusBar?: boolean;
  /** Of a map: both have the whole window, also on a modal screen. */
  isWide?: boolean;
};

const TITLE_SIZE = 18;
/** Of the arrow, the cross, and an icon at the other end */
const BUTTON_WIDTH = 56;
const TITLE_HIT_SLOP = hitSlop(12);

/** The texts of an action button itself; whatever wraps one has a width of its own. */
const getActionText = (element: ReactNode): string | undefined =>
  isValidElement<{ children?: ReactNode }>(element) && element.type === ActionButton
    ? Children.toArray(element.props.children).join('')
    : undefined;

/** The header of every screen but the tabs: its title in the middle, the way back on the left. */
export function AppHeader({
  title = '',
  subtitle,
  modal = false,
  onTitlePress,
  headerLeft,
  headerRight,
  backHandler,
  sideSize,
  handleStatusBar = true,
  isWide = false,
  hasBottomBorder = title !== '',
  ...rest
}: AppHeaderProps) {
  useScreenTitle(handleStatusBar ? title : undefined);
  const { width: windowWidth, fontScale } = useWindowDimensions();
  const columnWidth = useColumnWidth();
  const width = isWide ? windowWidth : columnWidth;
  const isOnSheet = modal && !isWide && !MODAL_NEEDS_SAFE_AREA_TOP;
  const actionText = getActionText(headerRight);
  const sideWidth = getSideWidth(actionText, sideSize, width);
  const isCramped = useIsCramped();
  const rightWidth = headerRight ? (getSideWidth(actionText, sideSize, Infinity) ?? BUTTON_WIDTH) : 0;
  const { place, room } = placeTitle(title, { width, sideWidth, leftWidth: BUTTON_WIDTH, rightWidth });
  const letterSize = TITLE_SIZE * Math.min(fontScale, BAR_TEXT.maxFontSizeMultiplier);
  return (
    <BaseHeader
      headerLeft={headerLeft ?? (modal ? <CloseButton onPress={backHandler} /> : <BackButton />)}
      headerRight={headerRight}
      sideSize={sideWidth}
      inColumn={!isWide}
      hasBottomBorder={hasBottomBorder}
      isMiddleBetween={place === 'between'}
      isMiddleBelow={
        isCramped ? getTitleWidth(title, letterSize) > width - BUTTON_WIDTH - rightWidth : place === 'below'
      }
      safeAreaTop={!isOnSheet}
      {...rest}
    >
      {handleStatusBar && isOnSheet && <StatusBar barStyle="light-content" />}
      <Pressable
        disabled={!onTitlePress}
        onPress={onTitlePress}
        hitSlop={TITLE_HIT_SLOP}
        accessibilityRole={onTitlePress && 'button'}
        style={styles.titleBlock}
      >
        {onTitlePress && <HitArea slop={TITLE_HIT_SLOP} />}
        <AppText
          weight="bold"
          {...BAR_TEXT}
          numberOfLines={2}
          adjustsFontSizeToFit
          accessibilityRole={title ? 'header' : undefined} // none that is empty
          style={[styles.title, { fontSize: isCramped ? TITLE_SIZE : getTitleSize(title, TITLE_SIZE, room) }]}
        >
          {title}
        </AppText>
        {!!subtitle && (
          <AppText {...BAR_TEXT} numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </AppText>
        )}
      </Pressable>
    </BaseHeader>
  );
}

const styles = StyleSheet.create({
  titleBlock: { maxWidth: '100%', paddingVertical: 4 },
  title: { textAlign: 'center' },
  subtitle: { marginTop: 2, fontSize: 12, textAlign: 'center' },
});

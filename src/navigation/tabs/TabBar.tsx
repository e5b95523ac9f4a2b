import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { type ComponentProps, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { useUnseenItems } from '@/notifications';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { FAB_PRIMARY_BUTTON_SIZE } from '@/ui/controls/floatingButtons';
import { calculateDropdownWidth } from '@/ui/forms/dropdown/calculateDropdownWidth';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { tellMissing } from '@/ui/forms/missing';
import { MoreFocusedIcon } from '@/ui/icons';
import type { Icon } from '@/ui/icons/icon';
import { NotificationBadge } from '@/ui/feedback/NotificationBadge';
import { COLOR_BLACK, COLOR_BLACK_12, COLOR_BLACK_60, COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import type { TabName } from '../routes';
import {
  FAB_TAB_WIDTH,
  getLabelSize,
  getMoreMenuRight,
  LABEL_SHARE,
  useHasLabelsBesideIcons,
  useTabBarHeight,
} from './sizes';
import { getTabs, type Tab } from './tabs';

/** When each is read and drawn ahead. By then the tab before has been. */
const MS_TO_TAB: Partial<Record<TabName, number>> = { Jobs: 3000, Harvest: 4500, Hours: 5200 };

/** People look at the fields first, then at the jobs, the harvest and the hours: these are there at once. */
function useTabsAhead(navigation: BottomTabBarProps['navigation'], tabs: readonly Tab[], hasFields: boolean): void {
  const names = tabs.map(({ name }) => name).join();
  useEffect(() => {
    if (!hasFields) return;
    const ahead = Object.entries(MS_TO_TAB).filter(([name]) => names.split(',').includes(name));
    // A tab that was opened meanwhile keeps what it was opened with.
    const getParams = (name: string) => navigation.getState().routes.find((route) => route.name === name)?.params;
    const timers = ahead.map(([name, ms]) => setTimeout(() => navigation.preload(name, getParams(name)), ms));
    return () => timers.forEach(clearTimeout);
  }, [navigation, names, hasFields]);
}

type TabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation' | 'insets'> & { hasFields: boolean };

/** Two tabs on each side of the create button. The last place opens a menu when there are more of them. */
export function TabBar({ state, navigation, insets, hasFields }: TabBarProps) {
  const { t } = useIntl();
  const farm = useLocation();
  const unseen = useUnseenItems(farm.id);
  const { bar, menu } = getTabs(farm);
  useTabsAhead(navigation, [...bar, ...menu], hasFields);
  const height = useTabBarHeight();
  const { width: windowWidth } = useWindowDimensions();
  const middle = windowWidth < 360 ? FAB_PRIMARY_BUTTON_SIZE : FAB_TAB_WIDTH;
  const labelSize = getLabelSize([...bar.map(({ label }) => t(label)), t('labels.more')], (windowWidth - middle) / 4);
  const { setDropdownItems, setDropdownAnchor, showDropdown, hideDropdown } = useDropdownControls();
  const openName = state.routes[state.index].name as TabName;
  const isMarked = ({ marks }: Tab) => marks !== undefined && !!unseen?.[marks].length;

  const open = (name: TabName) => {
    const target = state.routes.find((route) => route.name === name)?.key;
    // The screen in front may have its own use for a press on its tab, such as scrolling up.
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    if (name !== openName && !defaultPrevented) navigation.navigate(name);
  };

  const openMenu = () => {
    const items = menu.map((tab) => {
      const isOpen = tab.name === openName;
      return {
        label: t(tab.label),
        icon: <tab.Icon color={isOpen ? COLOR_MAIN : COLOR_BLACK_60} />,
        style: isOpen ? ('active' as const) : ('default' as const),
        withBadge: tab.isMarkedInMenu && isMarked(tab),
        pressHandler: () => {
          navigation.navigate(tab.name);
          hideDropdown();
        },
      };
    });
    const width = calculateDropdownWidth(items);
    setDropdownItems(items);
    setDropdownAnchor({
      bottom: height * 0.9 + insets.bottom,
      right: getMoreMenuRight(width, windowWidth) + insets.right,
      width,
    });
    showDropdown();
  };

  const noFields = tellMissing([!hasFields && t('fields.tabName')]);
  const places = bar.map((tab) => (
    <TabButton
      key={tab.name}
      label={t(tab.label)}
      labelSize={labelSize}
      Icon={tab.Icon}
      isMarked={isMarked(tab)}
      isOpen={tab.name === openName}
      isDimmed={!hasFields}
      greyBecause={tab.needsFields ? noFields : undefined}
      onPress={() => open(tab.name)}
    />
  ));
  if (menu.length > 0)
    places.push(
      <TabButton
        key="More"
        label={t('labels.more')}
        labelSize={labelSize}
        Icon={MoreFocusedIcon}
        isMarked={!!unseen?.harvestIds.length || !!unseen?.timesheetIds.length}
        color={menu.some(({ name }) => name === openName) ? COLOR_BLACK : undefined}
        isDimmed={!hasFields}
        greyBecause={noFields}
        aria-haspopup="menu"
        onPress={openMenu}
      />,
    );
  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        { height: height + insets.bottom, paddingBottom: insets.bottom },
        { paddingLeft: insets.left, paddingRight: insets.right },
      ]}
    >
      {places.slice(0, 2)}
      <View style={{ width: middle }} />
      {places.slice(2)}
      {places.length < 4 && <View style={styles.place} />}
    </View>
  );
}

/** In a browser that shows everything twice as large the names would lie on each other, and the icons at the edges. */
const useHasRoom = () => useWindowDimensions().width >= 240;

type TabButtonProps = ComponentProps<typeof Touchable> & {
  label: string;
  labelSize: number;
  Icon: Icon;
  isMarked: boolean;
  isOpen?: boolean;
  isDimmed: boolean;
  color?: string;
};

function TabButton({ label, labelSize, Icon, isMarked, isOpen = false, isDimmed, color, ...rest }: TabButtonProps) {
  const isBeside = useHasLabelsBesideIcons();
  const hasRoom = useHasRoom();
  const ink = color ?? (isOpen ? COLOR_MAIN : COLOR_BLACK_60);
  return (
    <Touchable
      role="tab"
      aria-selected={isOpen}
      accessibilityLabel={hasRoom ? undefined : label}
      {...rest}
      style={[styles.place, isBeside && styles.beside, isDimmed && styles.dimmed]}
    >
      <Icon color={ink} />
      <View style={isBeside ? styles.labelBeside : styles.labelBelow}>
        {hasRoom && (
          <AppText
            weight="bold"
            {...BAR_TEXT}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[styles.label, { fontSize: labelSize, color: ink }]}
          >
            {label}
          </AppText>
        )}
        {/* Painted over while there is nothing new, so that all labels stand at one height */}
        <NotificationBadge style={[styles.dot, !isMarked && styles.noDot]} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  beside: { flexDirection: 'row', gap: 8 },
  labelBelow: { maxWidth: `${100 * LABEL_SHARE}%` },
  labelBeside: { marginTop: 8 }, // as much as the dot takes below
  dimmed: { opacity: 0.36 },
  label: { lineHeight: 14, textAlign: 'center' },
  dot: { width: 4, height: 4, marginVertical: 2, alignSelf: 'center' },
  noDot: { backgroundColor: COLOR_WHITE },
});

/*
 * Draws the row of bottom tabs and turns a press into a tab change. The navigator's state says
 * which tab is current. A press first goes out as an event that a screen can prevent, and only if
 * none does is the jump dispatched. The badge on the hub tab follows the firmware selector in the
 * store, and a dark veil covers the row while the loader is on.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { TabActions } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { firmwaresSelectors } from '../../features/firmware';
import { useTranslation } from '../../i18n/i18n';
import { COLORS, ICON_COLORS, Icon, PADDING, Text, Touchable, useLoader } from '../../ui';
import { useAppSelector } from '../storeHooks';
import { BottomTabStackScreen } from './routes';

/**
 * The order here is the order on screen, independent of the order in which the navigator declares
 * its screens. `as const` keeps the icon names and translation keys as literal types instead of
 * plain strings.
 */
const TABS = [
  { name: BottomTabStackScreen.HOME, icon: 'home', label: 'BOTTOM_TAB_BAR.HOME' },
  { name: BottomTabStackScreen.INSTALLATIONS, icon: 'cancello', label: 'BOTTOM_TAB_BAR.INSTALLATIONS' },
  { name: BottomTabStackScreen.SUPPORT, icon: 'assistance', label: 'BOTTOM_TAB_BAR.SUPPORT' },
  { name: BottomTabStackScreen.QIRO_HUB, icon: 'hub', label: 'BOTTOM_TAB_BAR.QIRO_HUB' },
] as const;

/**
 * `memo` skips a render when `state` and `navigation` are the same objects as before. The hooks
 * inside still re-render the bar for a new language, loader, inset or firmware state.
 */
export const BottomTabBar = memo(({ state, navigation }: Pick<BottomTabBarProps, 'state' | 'navigation'>) => {
  const { t } = useTranslation();
  const { loader } = useLoader();
  const { bottom } = useSafeAreaInsets();
  const hasFirmwareToDownload = useAppSelector(firmwaresSelectors.getFwUpgradeAvailable);
  const current = state.routes[state.index ?? 0].name;

  // Emits before it dispatches, because the answer to the event decides whether the jump happens.
  const switchTo = (name: BottomTabStackScreen) => {
    // The event is addressed by route key, not by name. Without a matching route the key is
    // undefined.
    const target = state.routes.find((route) => route.name === name)?.key;
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    // `target` holds the key of this tab navigator's state, so the jump is handled here and not by
    // another navigator in the tree.
    if (!defaultPrevented) navigation.dispatch({ ...TabActions.jumpTo(name), target: state.key });
  };

  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
      {TABS.map(({ name, icon, label }) => {
        // The current tab is disabled below, so pressing it emits no event and dispatches nothing.
        const isCurrent = name === current;
        const color = isCurrent ? 'black' : 'gray';

        return (
          <Touchable
            key={name}
            role="tab"
            aria-selected={isCurrent}
            disabled={isCurrent}
            onPress={() => switchTo(name)}
            style={styles.tab}
          >
            <Icon
              name={icon}
              size="big"
              color={color}
              hasBadge={name === BottomTabStackScreen.QIRO_HUB && hasFirmwareToDownload}
            />
            <Text type="TEXT_L10" numberOfLines={1} adjustsFontSizeToFit customStyle={{ color: ICON_COLORS[color] }}>
              {t(label)}
            </Text>
          </Touchable>
        );
      })}
      {loader && <View style={styles.veil} />}
    </View>
  );
});
// The arrow function inside `memo` has no name of its own, so developer tools would show the
// component as anonymous.
BottomTabBar.displayName = 'BottomTabBar';

/**
 * The veil is positioned absolutely and rendered as the last child, so it lies over the tabs and
 * takes their touches while the loader is on.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: COLORS.SEPARATOR,
    backgroundColor: COLORS.WHITE,
  },
  tab: { flex: 1, alignItems: 'center', gap: PADDING.SMALL / 2, paddingTop: 10, paddingBottom: PADDING.SMALL },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.BLACK, opacity: 0.6 },
});

/*
 * Draws the bar at the top of a screen in a layout chosen by `type`. `textsOf` turns the type and
 * the data into a title and subtitle, and `MainHeader` decides what surrounds them: a logo and
 * shortcuts for home, a back button for support, a search field for the installations and support.
 * Moves to the notices and the profile happen here through the navigation, while search, filter
 * and back are left to the callbacks of the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import type { Installation } from '../../../domain/records/installations';
import type { UserInfo } from '../../../domain/records/people';
import { type Translate, useTranslation } from '../../../i18n/i18n';
import { ButtonIcon, COLORS, Icon, PADDING, Text } from '../../../ui';
import { FilterChips } from './FilterChips';
import { SearchBar } from './SearchBar';
import { Shortcuts } from './Shortcuts';

export interface MainHeaderProps {
  type?: 'home' | 'installations' | 'qiro-hub' | 'support';
  userInfo?: Pick<UserInfo, 'firstName'>;
  /**
   * Absent and empty mean different things. Without a list the subtitle has no count and the
   * search field gets no `onSearch`; an empty list shows the text for zero and can be searched.
   */
  installations?: Installation[];
  /**
   * Matters only for the home type, where it picks the set of shortcuts.
   */
  isOwner?: boolean;
  onSearch?: (text: string) => void;
  onFilterPress?: () => void;
  /**
   * Used only by the support type, the one type with a back button.
   */
  onBackPress?: () => void;
}

/**
 * Picks the plural form by hand: 0 and 1 have fixed texts, and only the third text receives the
 * number, so 5 gives `other` with `count: 5`.
 */
const countOf = (t: Translate, count: number) => {
  if (count === 0) return t('HEADERS.SUBTITLE_INSTALLATION.zero');
  return count === 1 ? t('HEADERS.SUBTITLE_INSTALLATION.one') : t('HEADERS.SUBTITLE_INSTALLATION.other', { count });
};

/**
 * Without a type both texts are undefined. `Titles` is drawn even then, and since it fills the
 * free width, the buttons stay at the end of the row.
 */
const textsOf = (t: Translate, { type, userInfo, installations }: MainHeaderProps) => {
  switch (type) {
    case 'home':
      return {
        title: t('HEADERS.TITLE_HOME', { name: userInfo?.firstName ?? '' }),
        subtitle: t('HEADERS.SUBTITLE_HOME'),
      };
    case 'installations':
      return { title: t('HEADERS.TITLE_INSTALLATION'), subtitle: installations && countOf(t, installations.length) };
    case 'qiro-hub':
      return { title: t('HEADERS.TITLE_QIRO_HUB'), subtitle: t('HEADERS.SUBTITLE_QIRO_HUB') };
    case 'support':
      return { title: t('SUPPORT_REQUEST.TITLE') };
    default:
      return {};
  }
};

/**
 * The `!!` turns an empty subtitle into `false`, so that no bare string becomes a child of the
 * `View`, where React Native accepts text only inside a text component.
 */
const Titles = ({ title, subtitle }: { title?: string; subtitle?: string }) => (
  <View style={styles.titles}>
    <Text type="TEXT_H3" role="heading" isDarkTheme numberOfLines={2}>
      {title}
    </Text>
    {!!subtitle && (
      <Text type="TEXT_B6" isDarkTheme numberOfLines={2}>
        {subtitle}
      </Text>
    )}
  </View>
);

/** The coloured header of the tabs and of the support requests. */
export const MainHeader = memo((props: MainHeaderProps) => {
  // `props` stays whole as well, because `textsOf` needs it. The memo compares props one by one,
  // so a callback or list that is new on each render of the parent makes the header render again.
  const { type, installations, isOwner = false, onSearch, onFilterPress, onBackPress } = props;
  const { t } = useTranslation();
  const navigation = useNavigation<MainStackNavigation>();
  const texts = textsOf(t, props);
  const isHome = type === 'home';
  const isSupport = type === 'support';

  return (
    <View style={styles.header}>
      <View style={styles.row}>
        {isHome && (
          <View role="img" aria-label="QIRO" style={styles.logo}>
            <Icon name="qiro-medium-logo" size={32} color="white" style={styles.mark} />
            <Text type="TEXT_H2" isDarkTheme>
              QIRO
            </Text>
          </View>
        )}
        {isSupport && <ButtonIcon iconName="arrow-left" onPress={onBackPress} />}
        {!isHome && <Titles {...texts} />}
        {!isSupport && (
          <>
            <ButtonIcon iconName="notifications" onPress={() => navigation.navigate(MainStackScreen.NOTIFICATIONS)} />
            <ButtonIcon
              iconName="profile"
              onPress={() =>
                navigation.navigate(MainStackScreen.USER_PROFILE_STACK, {
                  screen: UserProfileStackScreen.USER_PROFILE_HOME,
                })
              }
            />
          </>
        )}
      </View>
      {isHome && (
        <>
          <View style={styles.row}>
            <Titles {...texts} />
          </View>
          <Shortcuts isOwner={isOwner} installations={installations} />
        </>
      )}
      {(type === 'installations' || isSupport) && (
        <SearchBar onSearch={installations && onSearch} onFilterPress={onFilterPress} />
      )}
      {type === 'installations' && <FilterChips />}
    </View>
  );
});
// The function given to `memo` is anonymous, so the name for the developer tools is set by hand.
MainHeader.displayName = 'MainHeader';

const styles = StyleSheet.create({
  header: {
    gap: PADDING.DEFAULT,
    paddingTop: PADDING.CONNECTION_STATUS_TOP + 10,
    paddingBottom: PADDING.DEFAULT,
    backgroundColor: COLORS.BG_QIRO,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT },
  logo: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  mark: { borderRadius: 0 },
  titles: { flex: 1 },
});

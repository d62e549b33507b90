/*
 * Draws a strip of cards that scrolls sideways. `useShortcuts` collects the navigation, the
 * tickets and the two functions that open drawers or scenarios, and returns a list of titles,
 * icons and press handlers for the role; `Shortcuts` only turns that list into cards. Nothing is
 * opened until a card is pressed.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';
import { TicketsStackScreen, UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { BottomTabStackScreen, MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import type { Installation } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { PADDING } from '../../../ui';
import { ticketsSelectors } from '../../support';
import { useNewRequestDrawer } from '../../support/useNewRequestDrawer';
import { useOpenScenarios } from '../useOpenScenarios';
import { SelectableIconTextCard } from './SelectableIconTextCard';

interface ShortcutsProps {
  isOwner: boolean;
  installations?: Installation[];
}

/**
 * All hooks run before the branch on `isOwner`, so their order stays the same if the role changes
 * between two renders. A missing list of installations counts as an empty one.
 */
const useShortcuts = ({ isOwner, installations = [] }: ShortcutsProps) => {
  const { t } = useTranslation();
  const navigation = useNavigation<MainStackNavigation>();
  const tickets = useAppSelector(ticketsSelectors.getTickets);
  const openNewRequestDrawer = useNewRequestDrawer(navigation);
  const openScenarios = useOpenScenarios(navigation);

  const addInstallation = {
    title: t('HEADERS.CARD_ADD_INSTALLATION'),
    icon: 'cancello',
    onPress: () => navigation.navigate(MainStackScreen.CHOOSE_QIRO_KEY_TYPE),
  };
  // Shared by both roles, second for a technician and last for an owner. It leads to the support
  // tab, whereas the owner's question card opens the drawer for a new request.
  const support = {
    title: t('HEADERS.CARD_CONSULT_SUPPORT'),
    icon: 'assistance',
    onPress: () => navigation.navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.SUPPORT }),
  };

  if (!isOwner)
    return [
      addInstallation,
      support,
      {
        title: t('HEADERS.CARD_CONTACTS'),
        icon: 'address-book',
        // `push` adds a new entry even if the user profile stack is already the current route,
        // where `navigate` would reuse it.
        onPress: () =>
          navigation.push(MainStackScreen.USER_PROFILE_STACK, { screen: UserProfileStackScreen.ADDRESS_BOOK }),
      },
      {
        title: t('TRANSFER_REQUESTS_HISTORY.TITLE'),
        icon: 'transfer',
        onPress: () => navigation.navigate(MainStackScreen.TRANSFER_REQUESTS_HISTORY),
      },
    ];

  // The titles also serve as React keys, so two cards of the same list must not share a title.
  return [
    addInstallation,
    {
      title: t('TECHNICIAN_LIST.TITLE'),
      icon: 'profile',
      onPress: () =>
        navigation.navigate(MainStackScreen.TICKETS_STACK, { screen: TicketsStackScreen.TECHNICIAN_LIST, params: {} }),
    },
    { title: t('GLOBAL.SCENARIOS'), icon: 'scenarios', onPress: () => openScenarios({}) },
    {
      title: t('EDIT_INSTALLATION.ASK_SUPPORT'),
      icon: 'question',
      // Hands over the installations and tickets of the latest render; the selector above renders
      // the strip again when the tickets change.
      onPress: () => openNewRequestDrawer(installations, tickets),
    },
    support,
  ];
};

/** The shortcuts of an owner or, without `isOwner`, of a technician. */
export const Shortcuts = (props: ShortcutsProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
    {useShortcuts(props).map(({ title, icon, onPress }) => (
      <SelectableIconTextCard key={title} text={title} iconName={icon} onPress={onPress} />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ strip: { gap: PADDING.SMALL, paddingHorizontal: PADDING.DEFAULT } });

/*
 * Shows the filtered tickets as a list that can be searched, filtered and pulled down to refresh,
 * with a footer button for a new request. `useSupportRequest` owns the ticks, the search text and
 * the press handling, and the screen only wires them to the header, the drawer and the rows. The
 * drawer receives the active filters when it opens and sends the ticked ones back through
 * `onButtonDrawerPress`, which leads to a new `filteredTickets`.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList } from '../../../platform/flashList';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonText,
  PADDING,
  RowSeparator,
  ScreenContainer,
  Text,
  useBottomSheet,
} from '../../../ui';
import { MainHeader } from '../../installations/header/MainHeader';
import type { TicketsStackProps } from '../routes';
import { useNewRequestDrawer } from '../useNewRequestDrawer';
import { SupporRequestPressable } from './SupporRequestPressable';
import { SupportRequestFilters } from './SupportRequestFilters';
import { NoRequests, useRequestsRefresh } from './useRequestsRefresh';
import { useSupportRequest } from './useSupportRequest';

/** All support requests of an owner or a technician, the latest first. */
export const SupportRequest = ({ navigation }: TicketsStackProps<TicketsStackScreen.SUPPORT_REQUEST>) => {
  const { t } = useTranslation();
  const { open } = useBottomSheet();
  const { canMyRole } = useRoleProvider();
  // One element serves both branches below, so the user can pull to fetch again from the list as
  // well as from the empty state.
  const refreshControl = useRequestsRefresh();
  const openNewRequestDrawer = useNewRequestDrawer(navigation);
  const {
    installationWithoutSharedOnes,
    filteredTickets,
    drawerFiltersActive,
    onButtonDrawerPress,
    onRequestPress,
    search,
  } = useSupportRequest(navigation);
  // Chooses between the list and the empty state, and between the two labels: 1 ticket takes the
  // singular text, 2 take the plural, and 0 never reaches a label because the other branch is
  // rendered.
  const count = filteredTickets.length;

  // The drawer's content is created at the press, so it starts from the filters held at that
  // moment. Ticks made inside it reach the list only through `onButtonPress`.
  const openFilters = () =>
    open({
      id: BOTTOM_SHEET_ID.SUPPORT_REQUEST_FILTERS,
      title: t('SUPPORT_REQUEST.TITLE'),
      content: <SupportRequestFilters filters={drawerFiltersActive} onButtonPress={onButtonDrawerPress} />,
    });

  // The container's own scrolling is off because each branch brings its own scroller. The empty
  // branch needs a `ScrollView` although it has little to scroll, since the refresh control works
  // only inside a scrolling view. The footer depends on a permission, so a role without it sees
  // the list alone.
  return (
    <ScreenContainer
      darkTheme
      disableScroll
      header={
        <MainHeader
          type="support"
          installations={installationWithoutSharedOnes}
          onBackPress={navigation.goBack}
          onSearch={search}
          onFilterPress={openFilters}
        />
      }
      stickyFooter={
        canMyRole(ACTIONS_PERMISSIONS.SUPPORT_REQUEST_NEW_REQUEST) && (
          <ButtonFooter>
            <ButtonText
              leftIcon="add-link"
              onPress={() => openNewRequestDrawer(installationWithoutSharedOnes, filteredTickets)}
            >
              {t('SUPPORT_REQUEST.BUTTON')}
            </ButtonText>
          </ButtonFooter>
        )
      }
    >
      {count ? (
        <>
          <Text type="TEXT_L8" customStyle={styles.count}>
            {t(count === 1 ? 'SUPPORT_REQUEST.RESULT' : 'SUPPORT_REQUEST.RESULTS', { count })}
          </Text>
          <FlashList
            data={filteredTickets}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => <SupporRequestPressable item={item} onPress={onRequestPress} />}
            ItemSeparatorComponent={RowSeparator}
            refreshControl={refreshControl}
            maintainVisibleContentPosition={{ disabled: true }}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.rows}
          />
        </>
      ) : (
        <ScrollView refreshControl={refreshControl} contentContainerStyle={styles.empty}>
          <NoRequests />
        </ScrollView>
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  count: { paddingHorizontal: PADDING.DEFAULT, paddingTop: PADDING.DEFAULT, paddingBottom: PADDING.SMALL },
  rows: { paddingHorizontal: PADDING.DEFAULT },
  empty: { flexGrow: 1 },
});

/*
 * Returns a function that opens a drawer with the user's own installations and hands the id of the
 * chosen one to `onAskSupportPress`. Installations and tickets are passed in at the call, and the
 * content is built from them once, so later changes to these lists do not reach an open drawer.
 */
import { authSelectors } from '../../account';
import type { MainStackNavigation } from '../../app/navigation/routeParams';
import { useAppStore } from '../../app/storeHooks';
import type { Installation } from '../../domain/records/installations';
import type { Ticket } from '../../domain/records/tickets';
import { useTranslation } from '../../i18n/i18n';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../ui';
import { ListInstallationsCard } from '../installations/header/ListInstallationsCard';
import { installationHelper } from '../installations/relations';
import { useTicket } from './useTicket';

/** Lets an owner choose the installation to ask support for. Those that are only shared with him are left out. */
export const useNewRequestDrawer = (navigation: Pick<MainStackNavigation, 'navigate'>) => {
  const { t } = useTranslation();
  const { getState } = useAppStore();
  const { open } = useBottomSheet();
  const { onAskSupportPress } = useTicket({ navigation });

  // The tickets go to the card unfiltered, including those for installations that are left out.
  return (installations: Installation[], tickets: Ticket[]) => {
    // Read at the moment of the call, so the filter uses the current user and the hook needs no
    // subscription to the store.
    const user = authSelectors.getUserInfo(getState());
    open({
      id: BOTTOM_SHEET_ID.SUPPORT_REQUEST_LIST_INSTALLATIONS_DRAWER,
      title: t('SUPPORT_REQUEST.TITLE_DRAWER'),
      keepMaxHeight: true,
      content: (
        <ListInstallationsCard
          installations={installations.filter((installation) => installationHelper.isUserOwner(installation, user))}
          tickets={tickets}
          onPress={(chosen) => onAskSupportPress(chosen?.id)}
        />
      ),
    });
  };
};

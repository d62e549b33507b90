import type { MainStackNavigation } from '../../app/navigation/routeParams';
import type { Installation } from '../../domain/records/installations';
import type { Ticket } from '../../domain/records/tickets';
import { useTranslation } from '../../i18n/i18n';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../ui';
import { ListInstallationsCard } from '../installations/header/ListInstallationsCard';
import { useTicket } from './useTicket';

/** Lets an owner choose the installation to ask support for. */
export const useNewRequestDrawer = (navigation: Pick<MainStackNavigation, 'navigate'>) => {
  const { t } = useTranslation();
  const { open } = useBottomSheet();
  const { onAskSupportPress } = useTicket({ navigation });

  return (installations: Installation[], tickets: Ticket[]) =>
    open({
      id: BOTTOM_SHEET_ID.SUPPORT_REQUEST_LIST_INSTALLATIONS_DRAWER,
      title: t('SUPPORT_REQUEST.TITLE_DRAWER'),
      keepMaxHeight: true,
      content: (
        <ListInstallationsCard
          installations={installations}
          tickets={tickets}
          onPress={(chosen) => onAskSupportPress(chosen?.id)}
        />
      ),
    });
};

import { useTranslation } from '../../../i18n/i18n';
import { GenericInfoDrawer, useBottomSheet } from '../../../ui';

interface ClosedRequestDrawerProps {
  /** Without it there is no link to the owner. */
  onOwnerPress?: () => void;
}

/** Tells a technician why an installation does not open. */
export const ClosedRequestDrawer = ({ onOwnerPress }: ClosedRequestDrawerProps) => {
  const { t } = useTranslation();
  const { close } = useBottomSheet();

  return (
    <GenericInfoDrawer
      title={t('SUPPORT_REQUEST_DRAWER.CLOSED')}
      description={t('GLOBAL.INSTALLATION_WITH_CLOSED_REQUEST')}
      icon="info"
      buttonText={t('GLOBAL.OK_UNDERSTOOD')}
      onCloseAction={close}
      buttonLinkText={onOwnerPress && t('TICKET_DETAIL.LINK_CLOSED_INSTALLATOR')}
      onPressButtonLink={() => {
        close();
        onOwnerPress?.();
      }}
    />
  );
};

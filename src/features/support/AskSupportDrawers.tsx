/*
 * Provides two ready-made drawers for cases in which a support request cannot simply be started:
 * no technician is linked, or a request exists already. Both only fill `GenericInfoDrawer` with
 * texts and pass the presses on; the caller decides where they lead.
 */
import { useTranslation } from '../../i18n/i18n';
import { GenericInfoDrawer } from '../../ui';
import { MissingTechnicianIcon } from './MissingTechnicianIcon';

interface NoTechnicianAssociatedProps {
  /**
   * Runs from the main button. It is handed over as `onCloseAction`, so a caller that wants the
   * sheet closed has to do that in this callback.
   */
  OnAddTechnicianPress: () => void;
  /**
   * Runs from the link below the button.
   */
  onListTechnicianPress: () => void;
}

export const NoTechnicianAssociated = ({
  OnAddTechnicianPress,
  onListTechnicianPress,
}: NoTechnicianAssociatedProps) => {
  const { t } = useTranslation();

  return (
    <GenericInfoDrawer
      picture={<MissingTechnicianIcon />}
      title={t('NO_TECHNICIAN_ASSOCIATED.TITLE')}
      description={t('NO_TECHNICIAN_ASSOCIATED.DESCRIPTION')}
      buttonText={t('NO_TECHNICIAN_ASSOCIATED.BUTTON')}
      buttonIcon="add"
      onCloseAction={OnAddTechnicianPress}
      buttonLinkText={t('NO_TECHNICIAN_ASSOCIATED.LINK')}
      onPressButtonLink={onListTechnicianPress}
    />
  );
};

interface RequestAlreadyOpenProps {
  /**
   * Runs from the main button, also through `onCloseAction`.
   */
  onTicketDetailPress: () => void;
  /**
   * Runs from the link.
   */
  onTechnicianInformationPress: () => void;
}

export const RequestAlreadyOpen = ({ onTicketDetailPress, onTechnicianInformationPress }: RequestAlreadyOpenProps) => {
  const { t } = useTranslation();

  return (
    <GenericInfoDrawer
      icon="question"
      title={t('REQUEST_ALREADY_OPEN.TITLE')}
      description={t('REQUEST_ALREADY_OPEN.DESCRIPTION')}
      buttonText={t('REQUEST_ALREADY_OPEN.BUTTON')}
      buttonIcon="see-password"
      onCloseAction={onTicketDetailPress}
      buttonLinkText={t('REQUEST_ALREADY_OPEN.LINK')}
      onPressButtonLink={onTechnicianInformationPress}
    />
  );
};

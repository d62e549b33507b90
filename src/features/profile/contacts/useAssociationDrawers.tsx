/*
 * Opens a drawer for each change of an association or a transfer that needs a confirmation, and
 * calls the given callback when its button is pressed. No request is sent from here, and no state
 * is kept. Apart from the drawer that asks for an e-mail, closing after a confirmation is left to
 * the callback.
 */
import type { TransferRequest } from '../../../domain/records/installations';
import type { Contact } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet } from '../../../ui';

/** The confirmation drawers for changes of an association or a transfer. */
export const useAssociationDrawers = () => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();

  return {
    askForEmail: (onAdd: () => void) =>
      open({
        id: BOTTOM_SHEET_ID.EMAIL_NOT_PRESENT,
        title: t('ADD_EMAIL_REQUEST.TITLE'),
        content: (
          <GenericDrawer
            description={t('ADD_EMAIL_REQUEST.DESCRIPTION_ONE')}
            subDescription={t('ADD_EMAIL_REQUEST.DESCRIPTION_TWO')}
            buttonText={t('ADD_EMAIL_REQUEST.BUTTON')}
            leftButtonIcon="add"
            onButtonPress={() => {
              // `onAdd` may do no more than navigate, as it does in `useContactDetail`, so the
              // drawer has to be closed here or it would stay open over the next screen.
              close();
              onAdd();
            }}
          />
        ),
      }),

    // Names the address stored in the request, which may differ from the e-mail of the contact on
    // screen.
    askToResend: ({ invitedEmail }: TransferRequest, onConfirm: () => void) =>
      open({
        id: BOTTOM_SHEET_ID.RESEND_TRANSFER_EMAIL,
        content: (
          <GenericDrawer
            title={t('RESEND_EMAIL_CONFIRM.TITLE')}
            description={t('RESEND_EMAIL_CONFIRM.DESCRIPTION', { email: invitedEmail })}
            buttonText={t('RESEND_EMAIL_CONFIRM.BUTTON')}
            leftButtonIcon="give-access"
            onButtonPress={onConfirm}
          />
        ),
      }),

    // The link closes the drawer without a change. The button only calls `onConfirm`, which must
    // close it; the actions of `useAssociationActions` do so first.
    askToRemove: ({ firstName, lastName }: Contact, onConfirm: () => void) =>
      open({
        id: BOTTOM_SHEET_ID.REMOVE_ASSOCIATION,
        content: (
          <GenericDrawer
            title={t('REMOVE_ASSOCIATION.TITLE')}
            description={t('REMOVE_ASSOCIATION.DESCRIPTION', { firstName, lastName })}
            buttonText={t('REMOVE_ASSOCIATION.BUTTON')}
            leftButtonIcon="give-access"
            onButtonPress={onConfirm}
            onLinkPress={close}
          />
        ),
      }),

    // Cancels the transfer request, not the drawer. The callback gets no argument, so the caller
    // binds the request to it.
    askToCancel: ({ invitedEmail }: TransferRequest, onConfirm: () => void) =>
      open({
        id: BOTTOM_SHEET_ID.ABORT_TRANSFER,
        content: (
          <GenericDrawer
            title={t('ABORT_TRANSFER_INSTALLATION.TITLE')}
            description={t('ABORT_TRANSFER_INSTALLATION.DESCRIPTION', { email: invitedEmail })}
            buttonText={t('ABORT_TRANSFER_INSTALLATION.BUTTON')}
            leftButtonIcon="delete"
            onButtonPress={onConfirm}
          />
        ),
      }),
  };
};

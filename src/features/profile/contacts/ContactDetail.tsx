/*
 * Shows one customer, opens their installations in a bottom sheet and leads to the edit form. The
 * installations are found by joining two sources, the list of installations and the transfer
 * requests. The contact is looked up by its id on each render, and the screen closes itself when
 * that lookup finds nothing.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { ContactsStackScreen, type UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonFooter,
  ButtonIcon,
  ButtonText,
  COLORS,
  ScreenContainer,
  SimpleHeader,
  useBottomSheet,
} from '../../../ui';
import { installationHelper } from '../../installations/relations';
import { TemplateUserInfoDetail } from '../../support/TemplateUserInfoDetail';
import type { UserProfileStackProps } from '../routes';
import { ListInstallationsOnlyRead } from './ListInstallationsOnlyRead';
import { useContacts } from './useContacts';

/** One customer, and the installations that are associated with them or offered to them for a transfer. */
export const ContactDetail = ({ navigation, route }: UserProfileStackProps<UserProfileStackScreen.CONTACT_DETAIL>) => {
  const { contactId } = route.params;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { contact, deleteButtonDisabled } = useContacts({ contactId });
  const { installations } = useInstallation();
  const transfers = useAppSelector((state) => installationsSelectors.getRequest(state).data);

  // Also when the form above this screen finds out that the customer was deleted on another phone.
  const isDeleted = !contact;
  // As an effect event it uses the current navigation without being a dependency. The effect then
  // depends on isDeleted alone and does not go back a second time when navigation changes. It also
  // runs after the first render, so an unknown contactId closes the screen too.
  const leave = useEffectEvent(() => navigation.goBack());
  useEffect(() => {
    if (isDeleted) leave();
  }, [isDeleted]);

  // Requests are matched to the customer by e-mail, compared exactly, including upper and lower
  // case. Without a contact or before the requests are loaded the result is an empty list.
  const offered = transfers?.filter(({ invitedEmail }) => contact && invitedEmail === contact.email) ?? [];
  // For contact 7, an installation with localUserId 7 is included, and so is installation 12 of
  // someone else if a request offered to this customer has siteId 12 and is not over. Filtering
  // the installations lists each one once even if both conditions hold, and a request for an
  // installation that is not in the list adds nothing.
  const linked = installations.filter(
    (installation) =>
      installation.localUserId === contactId ||
      offered.some(
        (request) => request.siteId === installation.id && !installationHelper.isTransferOver(request, installation),
      ),
  );

  // The form is pushed on top, so this screen stays mounted below it and its effect can still
  // react to a deletion.
  const edit = () =>
    navigation.push(MainStackScreen.CONTACTS_STACK, {
      screen: ContactsStackScreen.EDIT_CONTACT,
      params: { contactId },
    });

  // The sheet receives the list as it is at the moment of the press. The button is disabled for an
  // empty list, so the sheet does not open without entries.
  const showInstallations = () =>
    open({
      id: BOTTOM_SHEET_ID.INSTALLATIONS_ONLY_READ,
      title: t('INSTALLATION_CONTACT_LIST.TITLE'),
      keepMaxHeight: true,
      content: <ListInstallationsOnlyRead installations={linked} />,
      stickyFooter: (
        <ButtonFooter>
          <ButtonText leftIcon="close" onPress={close}>
            {t('GLOBAL.CLOSE')}
          </ButtonText>
        </ButtonFooter>
      ),
    });

  // The edit button depends on deleteButtonDisabled: a contact that may not be deleted cannot be
  // edited from here either.
  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText disabled={!linked.length} onPress={showInstallations}>
            {t('CONTACT_DETAIL.INSTALLATIONS_LIST')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <TemplateUserInfoDetail contact={contact} />
      {!deleteButtonDisabled && (
        <ButtonIcon
          iconName="edit"
          iconColorCustom="black"
          backgroundColor={COLORS.PRIMARY_DARK_BLUE_6_OPACITY}
          onPress={edit}
          style={styles.edit}
        />
      )}
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ edit: { position: 'absolute', top: 28, right: 40 } });

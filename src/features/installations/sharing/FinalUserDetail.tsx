/*
 * Shows one person with whom the gateway is shared and offers the action that ends the sharing.
 * Which action that is depends on whether the person has an `id`: with one the share is removed,
 * without one the invitation is withdrawn by email. Both go through useEndSharing, which leaves
 * the screen once the operation succeeds. An accepted user can also be followed to their remote
 * devices.
 */
import { ShareDeviceScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { fullNameOf } from '../../../domain/people';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, ScreenContainer, SimpleHeader } from '../../../ui';
import { TemplateUserInfoDetail } from '../../support/TemplateUserInfoDetail';
import type { ShareDeviceStackProps } from './routes';
import { useEndSharing } from './useEndSharing';

export const FinalUserDetail = ({ navigation, route }: ShareDeviceStackProps<ShareDeviceScreen.FINAL_USER_DETAIL>) => {
  const { deviceId, user: opened } = route.params;
  const users = useAppSelector((state) => installationsSelectors.getSharedUsersOnDevice(state, deviceId));
  // The route holds a copy from the moment of the press, so the entry in the store is preferred:
  // if a refetch shows that the invitation was accepted, the `id` appears and the footer changes.
  // The match is by email because an invited person has no `id` yet. The copy serves when the list
  // is absent or no longer holds the person.
  const user = users?.find((held) => held.email === opened.email) ?? opened;
  const { id: userId, email, phone } = user;
  const { t } = useTranslation();
  const { withdrawInvitation, removeShare } = useEndSharing(deviceId, navigation.goBack);

  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      stickyFooter={
        userId ? (
          <ButtonFooter
            link={{ leftIcon: 'delete', text: t('FINAL_USER_DETAIL.LINK'), onPress: () => removeShare(userId) }}
          >
            <ButtonText
              leftIcon="give-access"
              onPress={() =>
                navigation.navigate(ShareDeviceScreen.SHARED_DEVICE_LIST_TO_FINAL_USER, { ...route.params, user })
              }
            >
              {t('FINAL_USER_DETAIL.BUTTON_ONE')}
            </ButtonText>
          </ButtonFooter>
        ) : (
          <ButtonFooter>
            <ButtonText leftIcon="delete" onPress={() => withdrawInvitation(email)}>
              {t('FINAL_USER_DETAIL.BUTTON_TWO')}
            </ButtonText>
          </ButtonFooter>
        )
      }
    >
      <TemplateUserInfoDetail
        userDetail={{ fullName: fullNameOf(user), mail: email, phone, id: String(userId ?? null) }}
      />
    </ScreenContainer>
  );
};

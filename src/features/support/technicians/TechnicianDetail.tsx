/*
 * Shows the name, mail and phone of the technician passed in the route's params, with a footer
 * that leads to the associated installations or starts the removal. The details are those the
 * calling screen passed on, so a list fetched later does not change them here. With `hideButtons`
 * set there is no footer, and the page is for reading only.
 */
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { fullNameOf } from '../../../domain/people';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, ScreenContainer, SimpleHeader } from '../../../ui';
import type { TicketsStackProps } from '../routes';
import { TemplateUserInfoDetail } from '../TemplateUserInfoDetail';
import { useRemoveTechnician } from './useRemoveTechnician';

export const TechnicianDetail = ({ navigation, route }: TicketsStackProps<TicketsStackScreen.TECHNICIAN_DETAIL>) => {
  const { technician, hideButtons, requestStatus } = route.params;
  const { t } = useTranslation();
  // `goBack` runs only after a successful removal. After a refusal, an abort or a failure the page
  // stays open.
  const askToRemove = useRemoveTechnician(technician.id, navigation.goBack);

  const showInstallations = () =>
    navigation.navigate(TicketsStackScreen.MODIFY_ASSOCIATED_INSTALLATIONS, { technician });

  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.goBack} />}
      stickyFooter={
        !hideButtons && (
          <ButtonFooter link={{ text: t('TECHNICIAN_DETAIL.LINK'), onPress: askToRemove }}>
            <ButtonText leftIcon="edit" onPress={showInstallations}>
              {t('TECHNICIAN_DETAIL.BUTTON')}
            </ButtonText>
          </ButtonFooter>
        )
      }
    >
      <TemplateUserInfoDetail
        userDetail={{
          fullName: fullNameOf(technician),
          mail: technician.email,
          phone: technician.phone,
          requestStatus,
        }}
      />
    </ScreenContainer>
  );
};

/*
 * Renders the shared person panel for the customer in the route params. The fields of the customer
 * are mapped to the names the panel uses, and `requestStatus` goes inside `userDetail`, where it
 * takes precedence over the separate prop.
 */
import type { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { fullNameOf } from '../../../domain/people';
import { ScreenContainer, SimpleHeader } from '../../../ui';
import type { TicketsStackProps } from '../routes';
import { TemplateUserInfoDetail } from '../TemplateUserInfoDetail';

/** Shows a technician the owner who sent a support request. */
export const OwnerDetail = ({ navigation, route }: TicketsStackProps<TicketsStackScreen.OWNER_DETAIL>) => {
  const { customer, requestStatus } = route.params;

  return (
    <ScreenContainer header={<SimpleHeader onBackPress={navigation.goBack} />}>
      <TemplateUserInfoDetail
        roleUser="owner"
        userDetail={{ fullName: fullNameOf(customer), mail: customer.email, phone: customer.phone, requestStatus }}
      />
    </ScreenContainer>
  );
};

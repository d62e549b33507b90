import type { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../../app/navigation/routeParams';

export type ContactsStackParams = {
  [ContactsStackScreen.CONTACTS_LIST]: LaterScreenParams;
  [ContactsStackScreen.CREATE_NEW_ASSOCIATE_CONTACT]: LaterScreenParams;
  [ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL]: LaterScreenParams;
  [ContactsStackScreen.EDIT_CONTACT]: LaterScreenParams;
};

export type ContactsStackProps<Screen extends ContactsStackScreen> = FeatureStackProps<ContactsStackParams, Screen>;

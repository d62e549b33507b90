/*
 * Maps four route names to their components. Other stacks reach a screen by naming it inside this
 * stack, as the address book does to create a contact. React Navigation starts with the first
 * screen listed unless another one is named, so the order matters.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import { StackNavigator } from '../../../app/navigation/StackNavigator';
import { ContactAssociateDetail } from './ContactAssociateDetail';
import { ContactsList } from './ContactsList';
import { CreateNewAssociateContact } from './CreateNewAssociateContact';
import { EditContact } from './EditContact';
import type { ContactsStackParams } from './routes';

/**
 * Only Screen is taken, typed by ContactsStackParams so that names and components must fit
 * together. The navigator around the screens is the app's own StackNavigator.
 */
const { Screen } = createNativeStackNavigator<ContactsStackParams>();

/** Creating, editing and choosing customers. The address book itself is a screen of the profile. */
export const ContactsStack = () => (
  <StackNavigator>
    <Screen name={ContactsStackScreen.CONTACTS_LIST} getComponent={() => ContactsList} />
    <Screen name={ContactsStackScreen.CREATE_NEW_ASSOCIATE_CONTACT} getComponent={() => CreateNewAssociateContact} />
    <Screen name={ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL} getComponent={() => ContactAssociateDetail} />
    <Screen name={ContactsStackScreen.EDIT_CONTACT} getComponent={() => EditContact} />
  </StackNavigator>
);

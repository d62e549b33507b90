export { LaterScreen as ContactsStack } from '../../../app/navigation/LaterScreen';

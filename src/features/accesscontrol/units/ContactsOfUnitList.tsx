export { LaterScreen as ContactsOfUnitList } from '../../../app/navigation/LaterScreen';

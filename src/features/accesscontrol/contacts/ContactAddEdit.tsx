export { LaterScreen as ContactAddEdit } from '../../../app/navigation/LaterScreen';

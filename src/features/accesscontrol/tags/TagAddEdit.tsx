export { LaterScreen as TagAddEdit } from '../../../app/navigation/LaterScreen';

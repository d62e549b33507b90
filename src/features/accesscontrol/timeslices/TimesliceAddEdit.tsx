export { LaterScreen as TimesliceAddEdit } from '../../../app/navigation/LaterScreen';

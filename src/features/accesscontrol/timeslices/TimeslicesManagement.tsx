export { LaterScreen as TimeslicesManagement } from '../../../app/navigation/LaterScreen';

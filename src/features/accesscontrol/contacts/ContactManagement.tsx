export { LaterScreen as ContactManagement } from '../../../app/navigation/LaterScreen';

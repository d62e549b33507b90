export { LaterScreen as TagManagement } from '../../../app/navigation/LaterScreen';

export { LaterScreen as KeyPadManagement } from '../../../app/navigation/LaterScreen';

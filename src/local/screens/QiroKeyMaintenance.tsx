export { LaterScreen as QiroKeyMaintenance } from '../../app/navigation/LaterScreen';

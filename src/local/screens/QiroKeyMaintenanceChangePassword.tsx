export { LaterScreen as QiroKeyMaintenanceChangePassword } from '../../app/navigation/LaterScreen';

export { LaterScreen as ModifyInstallation } from '../../../app/navigation/LaterScreen';

export { LaterScreen as AddModules } from '../../../app/navigation/LaterScreen';

export { LaterScreen as ModuleManagement } from '../../../app/navigation/LaterScreen';

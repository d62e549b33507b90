export { LaterScreen as ModuleSettings } from '../../../app/navigation/LaterScreen';

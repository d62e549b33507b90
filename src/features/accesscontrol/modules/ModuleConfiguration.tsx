export { LaterScreen as ModuleConfiguration } from '../../../app/navigation/LaterScreen';

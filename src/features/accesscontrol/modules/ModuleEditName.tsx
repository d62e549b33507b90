export { LaterScreen as ModuleEditName } from '../../../app/navigation/LaterScreen';

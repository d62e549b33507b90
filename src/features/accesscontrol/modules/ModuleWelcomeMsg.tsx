export { LaterScreen as ModuleWelcomeMsg } from '../../../app/navigation/LaterScreen';

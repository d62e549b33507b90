export { LaterScreen as ModuleWelcomeMsgPage } from '../../../app/navigation/LaterScreen';

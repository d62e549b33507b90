export { LaterScreen as QuickSetup } from '../../../app/navigation/LaterScreen';

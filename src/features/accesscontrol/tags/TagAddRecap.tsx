export { LaterScreen as TagAddRecap } from '../../../app/navigation/LaterScreen';

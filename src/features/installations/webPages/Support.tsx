export { LaterScreen as Support } from '../../../app/navigation/LaterScreen';

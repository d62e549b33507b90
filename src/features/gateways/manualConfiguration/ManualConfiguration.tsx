export { LaterScreen as ManualConfiguration } from '../../../app/navigation/LaterScreen';

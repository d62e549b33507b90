export { LaterScreen as QiroKeyInformation } from '../../app/navigation/LaterScreen';

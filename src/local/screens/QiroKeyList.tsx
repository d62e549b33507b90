export { LaterScreen as QiroKeyList } from '../../app/navigation/LaterScreen';

export { LaterScreen as VykaStack } from '../../app/navigation/LaterScreen';

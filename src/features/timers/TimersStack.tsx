export { LaterScreen as TimersStack } from '../../app/navigation/LaterScreen';

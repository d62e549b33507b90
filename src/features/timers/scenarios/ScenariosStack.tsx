export { LaterScreen as ScenariosStack } from '../../../app/navigation/LaterScreen';

export { LaterScreen as UserProfileStack } from '../../app/navigation/LaterScreen';

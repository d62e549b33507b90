export { LaterScreen as ShareDeviceStack } from '../../../app/navigation/LaterScreen';

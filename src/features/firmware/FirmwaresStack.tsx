export { LaterScreen as FirmwaresStack } from '../../app/navigation/LaterScreen';

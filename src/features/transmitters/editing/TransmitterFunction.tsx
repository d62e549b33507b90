export { LaterScreen as TransmitterFunction } from '../../../app/navigation/LaterScreen';

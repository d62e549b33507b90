export { LaterScreen as TransmitterDetails } from '../../../app/navigation/LaterScreen';

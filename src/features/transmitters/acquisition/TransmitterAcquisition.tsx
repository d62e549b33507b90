export { LaterScreen as TransmitterAcquisition } from '../../../app/navigation/LaterScreen';

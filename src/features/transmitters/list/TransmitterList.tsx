export { LaterScreen as TransmitterList } from '../../../app/navigation/LaterScreen';

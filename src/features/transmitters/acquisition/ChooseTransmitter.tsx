export { LaterScreen as ChooseTransmitter } from '../../../app/navigation/LaterScreen';

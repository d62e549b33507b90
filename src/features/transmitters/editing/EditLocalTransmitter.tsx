export { LaterScreen as EditLocalTransmitter } from '../../../app/navigation/LaterScreen';

export { LaterScreen as EditGroupTransmitter } from '../../../app/navigation/LaterScreen';

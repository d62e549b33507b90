export { LaterScreen as AddLocalTransmitterInfo } from '../../../app/navigation/LaterScreen';

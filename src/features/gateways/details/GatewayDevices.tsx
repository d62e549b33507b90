export { LaterScreen as GatewayDevices } from '../../../app/navigation/LaterScreen';

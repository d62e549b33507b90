export { LaterScreen as GatewayResetInfo } from '../../../app/navigation/LaterScreen';

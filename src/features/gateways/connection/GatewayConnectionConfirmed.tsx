export { LaterScreen as GatewayConnectionConfirmed } from '../../../app/navigation/LaterScreen';

export { LaterScreen as GatewayDetails } from '../../../app/navigation/LaterScreen';

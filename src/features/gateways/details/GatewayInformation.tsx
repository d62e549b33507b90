export { LaterScreen as GatewayInformation } from '../../../app/navigation/LaterScreen';

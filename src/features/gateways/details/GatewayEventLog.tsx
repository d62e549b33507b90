export { LaterScreen as GatewayEventLog } from '../../../app/navigation/LaterScreen';

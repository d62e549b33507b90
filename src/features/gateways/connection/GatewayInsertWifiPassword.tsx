export { LaterScreen as GatewayInsertWifiPassword } from '../../../app/navigation/LaterScreen';

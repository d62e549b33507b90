export { LaterScreen as GatewayWifiConnection } from '../../../app/navigation/LaterScreen';

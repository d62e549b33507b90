export { LaterScreen as GatewayWifiList } from '../../../app/navigation/LaterScreen';

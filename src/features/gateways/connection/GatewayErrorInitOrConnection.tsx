export { LaterScreen as GatewayErrorInitOrConnection } from '../../../app/navigation/LaterScreen';

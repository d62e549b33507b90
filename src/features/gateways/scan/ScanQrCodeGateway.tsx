export { LaterScreen as ScanQrCodeGateway } from '../../../app/navigation/LaterScreen';

export { LaterScreen as ScanQrCodeSubgateway } from '../../../app/navigation/LaterScreen';

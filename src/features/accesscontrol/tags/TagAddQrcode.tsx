export { LaterScreen as TagAddQrcode } from '../../../app/navigation/LaterScreen';

export { LaterScreen as FirmwareRemoteVykaUpdate } from '../../../app/navigation/LaterScreen';

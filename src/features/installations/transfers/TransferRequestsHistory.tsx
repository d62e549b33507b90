export { LaterScreen as TransferRequestsHistory } from '../../../app/navigation/LaterScreen';

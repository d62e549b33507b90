export { LaterScreen as CloudStateOperation } from '../../../app/navigation/LaterScreen';

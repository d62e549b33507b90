export { LaterScreen as ManageToneDtmf } from '../../../app/navigation/LaterScreen';

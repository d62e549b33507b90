export { LaterScreen as ContactOfUnitEdit } from '../../../app/navigation/LaterScreen';

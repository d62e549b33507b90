export { LaterScreen as UnitManagement } from '../../../app/navigation/LaterScreen';

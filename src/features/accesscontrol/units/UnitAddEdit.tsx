export { LaterScreen as UnitAddEdit } from '../../../app/navigation/LaterScreen';

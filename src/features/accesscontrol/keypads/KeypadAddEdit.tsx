export { LaterScreen as KeypadAddEdit } from '../../../app/navigation/LaterScreen';

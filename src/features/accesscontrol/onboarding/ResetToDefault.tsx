export { LaterScreen as ResetToDefault } from '../../../app/navigation/LaterScreen';

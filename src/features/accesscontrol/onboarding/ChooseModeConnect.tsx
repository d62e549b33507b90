export { LaterScreen as ChooseModeConnect } from '../../../app/navigation/LaterScreen';

export { LaterScreen as ChooseQiroKeyType } from '../../app/navigation/LaterScreen';

export { LaterScreen as AutomationErrorsList } from '../../../app/navigation/LaterScreen';

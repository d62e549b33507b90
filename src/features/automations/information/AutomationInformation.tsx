export { LaterScreen as AutomationInformation } from '../../../app/navigation/LaterScreen';

export { LaterScreen as AutomationDetails } from '../../../app/navigation/LaterScreen';

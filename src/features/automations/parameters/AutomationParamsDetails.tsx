export { LaterScreen as AutomationParamsDetails } from '../../../app/navigation/LaterScreen';

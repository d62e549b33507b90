export { LaterScreen as AutomationSafetyInputs } from '../../../app/navigation/LaterScreen';

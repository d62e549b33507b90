export { LaterScreen as ModifyAutomationSafetyInput } from '../../../app/navigation/LaterScreen';

export { LaterScreen as AutomationParamsPreview } from '../../../app/navigation/LaterScreen';

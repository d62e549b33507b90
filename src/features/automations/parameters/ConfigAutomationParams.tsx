export { LaterScreen as ConfigAutomationParams } from '../../../app/navigation/LaterScreen';

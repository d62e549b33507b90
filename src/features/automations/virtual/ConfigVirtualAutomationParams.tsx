export { LaterScreen as ConfigVirtualAutomationParams } from '../../../app/navigation/LaterScreen';

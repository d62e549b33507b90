export { LaterScreen as AutomationCommands } from '../../../app/navigation/LaterScreen';

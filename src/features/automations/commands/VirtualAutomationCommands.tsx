export { LaterScreen as VirtualAutomationCommands } from '../../../app/navigation/LaterScreen';

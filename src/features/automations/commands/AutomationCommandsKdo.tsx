export { LaterScreen as AutomationCommandsKdo } from '../../../app/navigation/LaterScreen';

export { LaterScreen as ConfigVirtualAutomationEditParams } from '../../../app/navigation/LaterScreen';

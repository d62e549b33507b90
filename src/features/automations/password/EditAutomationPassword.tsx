export { LaterScreen as EditAutomationPassword } from '../../../app/navigation/LaterScreen';

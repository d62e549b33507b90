export { LaterScreen as ManagePasswordAutomation } from '../../../app/navigation/LaterScreen';

export { LaterScreen as RulesManagement } from '../../../app/navigation/LaterScreen';

export { LaterScreen as RuleAddEdit } from '../../../app/navigation/LaterScreen';

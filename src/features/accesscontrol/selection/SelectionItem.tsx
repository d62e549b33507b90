export { LaterScreen as SelectionItem } from '../../../app/navigation/LaterScreen';

export { LaterScreen as TagAddLocal } from '../../../app/navigation/LaterScreen';

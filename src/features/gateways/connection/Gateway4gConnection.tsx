export { LaterScreen as Gateway4gConnection } from '../../../app/navigation/LaterScreen';

export { LaterScreen as EthernetConnection } from '../../../app/navigation/LaterScreen';

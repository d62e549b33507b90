export { LaterScreen as LocalTransmitterAssociation } from '../../../app/navigation/LaterScreen';

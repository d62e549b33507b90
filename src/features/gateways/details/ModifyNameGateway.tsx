export { LaterScreen as ModifyNameGateway } from '../../../app/navigation/LaterScreen';

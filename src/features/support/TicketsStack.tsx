export { LaterScreen as TicketsStack } from '../../app/navigation/LaterScreen';

export { LaterScreen as BusConsumptionCalculation } from '../../../app/navigation/LaterScreen';

export { LaterScreen as ToneAddEdit } from '../../../app/navigation/LaterScreen';

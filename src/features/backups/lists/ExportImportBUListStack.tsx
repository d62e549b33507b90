export { LaterScreen as ExportImportBUListStack } from '../../../app/navigation/LaterScreen';

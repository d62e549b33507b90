export { LaterScreen as BackupConfigurationStack } from '../../../app/navigation/LaterScreen';

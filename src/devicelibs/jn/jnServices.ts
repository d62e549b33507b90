import { JNServices } from './services/JNServices';

/** The app's only instance: a panel takes one command at a time, so all operations have to share one queue. */
export const jnServices = new JNServices();
jnServices.setVerboseLogging(false);

import { JNServices } from './services/JNServices';

/** The one instance of the app: a panel takes one command at a time, so all operations share its queue. */
export const jnServices = new JNServices();
jnServices.setVerboseLogging(false);

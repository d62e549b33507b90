/*
 * Makes `OneScreen` the root component, so loading this module starts the app.
 */
import { registerRootComponent } from 'expo';
import { OneScreen } from './OneScreen';

registerRootComponent(OneScreen);

/*
 * Makes `TwoScreens` the root component, so loading this module starts the app.
 */
import { registerRootComponent } from 'expo';
import { TwoScreens } from './TwoScreens';

registerRootComponent(TwoScreens);

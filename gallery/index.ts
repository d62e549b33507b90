/*
 * Starts the gallery as an Expo app with its own root.
 */
import { registerRootComponent } from 'expo';
import { Gallery } from './pages/Gallery';

registerRootComponent(Gallery);

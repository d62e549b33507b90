import { registerRootComponent } from 'expo';
import { Gallery } from '../src/ui/gallery/Gallery';

registerRootComponent(Gallery);

import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';

/** Texts use the browser's font until ours is loaded, and keep it if ours can't be loaded. */
export const loadFonts = () => {
  for (const [name, address] of Object.entries({ Inter_400Regular, Inter_600SemiBold })) {
    document.fonts.add(new FontFace(name, `url(${address})`, { display: 'swap' }));
  }
};

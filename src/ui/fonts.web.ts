import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';

/** Texts stand in the browser's font until ours is there, and stay so where it can't be had. */
export const loadFonts = () => {
  for (const [name, address] of Object.entries({ Inter_400Regular, Inter_600SemiBold })) {
    document.fonts.add(new FontFace(name, `url(${address})`, { display: 'swap' }));
  }
};

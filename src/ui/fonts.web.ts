import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { FontDisplay, loadAsync } from 'expo-font';

const swapped = (uri: number) => ({ uri, display: FontDisplay.SWAP });

/** Waits for nothing: texts stand in the browser's font until ours is there, and stay so where it can't be had. */
export const loadFonts = () => {
  loadAsync({
    Inter_400Regular: swapped(Inter_400Regular),
    Inter_600SemiBold: swapped(Inter_600SemiBold),
  }).catch(() => {});
};

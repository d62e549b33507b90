import NetInfo from '@react-native-community/netinfo';

/** In percent; nothing while the phone is on no Wi-Fi network. Only Android tells. */
export const getWifiStrength = async () => {
  const state = await NetInfo.fetch('wifi');
  return state.type === 'wifi' ? (state.details?.strength ?? 0) : undefined;
};

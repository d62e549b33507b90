import NetInfo from '@react-native-community/netinfo';

/** Signal strength in percent; `undefined` without Wi-Fi. Only Android reports the strength: on iOS it is always 0. */
export const getWifiStrength = async () => {
  const state = await NetInfo.fetch('wifi');
  return state.type === 'wifi' ? (state.details?.strength ?? 0) : undefined;
};

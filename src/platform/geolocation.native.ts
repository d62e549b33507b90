/** Makes the phone's position service the one behind the standard geolocation interface. */
export { installWebGeolocationPolyfill as installGeolocation } from 'expo-location';

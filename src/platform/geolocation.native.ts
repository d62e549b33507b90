/** Makes the phone's position service available as `navigator.geolocation`. */
export { installWebGeolocationPolyfill as installGeolocation } from 'expo-location';

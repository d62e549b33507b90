// A browser has `navigator.geolocation` anyway.
export const installGeolocation = () => {};

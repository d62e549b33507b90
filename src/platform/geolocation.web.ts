// A browser brings the standard interface itself.
export const installGeolocation = () => {};

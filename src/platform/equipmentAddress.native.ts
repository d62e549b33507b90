/** The address for requests to a device on its own access point. A phone reaches the device directly. */
export const equipmentAddress = (origin: string) => origin;

/** Where requests go that are meant for a device on its own access point. A phone reaches it directly. */
export const equipmentAddress = (origin: string) => origin;

/** How an installation is reached: by the cloud, or on site through a QIRO KEY. */
export enum Connection {
  CONNECTED = 'connected',
  LOCAL = 'local',
}

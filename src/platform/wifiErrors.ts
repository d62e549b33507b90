// The error codes that a phone reports when it can't join a network.

export enum IosWifiError {
  UnavailableForOSVersion = 'unavailableForOSVersion',
  Invalid = 'invalid',
  InvalidSSID = 'invalidSSID',
  InvalidSSIDPrefix = 'invalidSSIDPrefix',
  InvalidPassphrase = 'invalidPassphrase',
  UserDenied = 'userDenied',
  /**
   * Also thrown by the app's own iOS service, before it joins or reads the SSID without the
   * permission.
   */
  LocationPermissionDenied = 'locationPermissionDenied',
  LocationPermissionRestricted = 'locationPermissionRestricted',
  CouldNotDetectSSID = 'couldNotDetectSSID',
}

export enum AndroidWifiError {
  LocationPermissionMissing = 'locationPermissionMissing',
  LocationServicesOff = 'locationServicesOff',
  CouldNotEnableWifi = 'couldNotEnableWifi',
  CouldNotScan = 'couldNotScan',
  DidNotFindNetwork = 'didNotFindNetwork',
  /**
   * `join` in the native service also puts this code in place of `timeoutOccurred` and
   * `unableToConnect` if a password was given.
   */
  AuthenticationErrorOccurred = 'authenticationErrorOccurred',
  Android10ImmediatelyDroppedConnection = 'android10ImmediatelyDroppedConnection',
  TimeoutOccurred = 'timeoutOccurred',
}

export enum CommonWifiError {
  /**
   * Without a password, the native `join` passes this code on unchanged.
   */
  UnableToConnect = 'unableToConnect',
}

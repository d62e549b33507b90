/** The gateways' numbers for the clouds. Both development clouds have the same number. */
export enum GatewayCloudEnv {
  prod = 1,
  test = 0,
  dev = 2,
  dev2 = dev,
}

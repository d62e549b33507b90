/** The number by which a gateway knows each cloud. Both clouds for development are one to it. */
export enum GatewayCloudEnv {
  prod = 1,
  test = 0,
  dev = 2,
  dev2 = dev,
}

export * from './checksums';
export * from './frame';
export * from './jnPackets';
export * from './layers';
export * from './q5Packets';
export * from './values';

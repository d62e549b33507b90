export * from './constants';
export * from './link';
export * from './messages';
export * from './operations';
export * from './q5';

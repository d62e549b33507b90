export * from './texts.native';

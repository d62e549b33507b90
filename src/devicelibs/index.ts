// The one entry point through which the app speaks to equipment on site. It gives the libraries' answers the form of
// the cloud's, so that an operation treats both alike, and keeps no state: which board is addressed, the library knows.

export * from './boardSelection';
export * from './boardSettings';
export * from './boardStates';
export * from './boardUsers';
export * from './firmware';

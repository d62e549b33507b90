// The only entry point to equipment on site. It converts the libraries' answers to the form of the cloud's, so that
// operations can treat both alike. The board library remembers the selected board.

export * from './boardSelection';
export * from './boardSettings';
export * from './boardStates';
export * from './boardUsers';
export * from './firmware';

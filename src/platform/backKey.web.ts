type Listener = () => boolean;

const listeners: Listener[] = [];

// The page has two entries in the browser's history and stays on the later one. Going back to the earlier one counts as
// a press of the back key.
const LATER = 'app';

// Called on a click, because the browser's back button skips entries that were added without a user action.
const addEntry = () => {
  if (window.history.state !== LATER) window.history.pushState(LATER, '');
};

const pressKey = () => {
  if (window.history.state === LATER) return;
  if (listeners.toReversed().some((listener) => listener())) window.history.forward();
};

/** The browser's back button replaces the back key. As on a phone, the latest listener is called first. */
export const onBackKey = (listener: Listener) => {
  window.addEventListener('click', addEntry, true);
  window.addEventListener('popstate', pressKey);
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
};

export const exitApp = () => window.close();

type Listener = () => boolean;

const listeners: Listener[] = [];

// The page has two entries in the browser's history, and stands on the later one. Leaving that is a press of the key.
const LATER = 'app';

// Only at a press: the button skips entries that no user has caused.
const addEntry = () => {
  if (window.history.state !== LATER) window.history.pushState(LATER, '');
};

const pressKey = () => {
  if (window.history.state === LATER) return;
  if (listeners.toReversed().some((listener) => listener())) window.history.forward();
};

/** The browser's back button stands for the key. As on a phone, whoever has listened last is asked first. */
export const onBackKey = (listener: Listener) => {
  window.addEventListener('click', addEntry, true);
  window.addEventListener('popstate', pressKey);
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
};

export const exitApp = () => window.close();

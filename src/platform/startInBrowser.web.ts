import { AppRegistry } from 'react-native';

const WIDEST_PHONE = 600;
/** The number of pixels that the pointer may move before a press becomes a drag. */
const DRAG_FROM = 6;

/** The app measures its window, so a narrow element is not enough: the app runs in an iframe. */
const showInPhoneFrame = (title: string) => {
  const frame = Object.assign(document.createElement('iframe'), { title, src: location.href });
  frame.style.cssText =
    'width: 390px; height: min(844px, 100vh - 48px); border: 8px solid #1c2430; border-radius: 24px; background: white';
  document.body.style.cssText = 'display: grid; place-items: center; background: #e8ecf1';
  document.body.replaceChildren(frame);
};

const stripAround = (target: EventTarget | null) => {
  let element = target instanceof Element ? target : null;
  while (element && !(element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX === 'auto')) {
    element = element.parentElement;
  }
  return element as HTMLElement | null;
};

/** Lets a mouse drag an element that scrolls horizontally, as a finger does. */
const dragStrip = ({ pointerType, target, clientX: startX }: PointerEvent) => {
  const strip = pointerType === 'mouse' && stripAround(target);
  if (!strip) return;
  const { scrollLeft, style } = strip;
  const { scrollSnapType } = style;
  const drag = new AbortController();
  let isDragged = false;

  const move = ({ clientX }: PointerEvent) => {
    isDragged ||= Math.abs(clientX - startX) > DRAG_FROM;
    if (!isDragged) return;
    style.scrollSnapType = 'none';
    strip.scrollLeft = scrollLeft + startX - clientX;
    getSelection()?.removeAllRanges();
  };
  const release = () => {
    style.scrollSnapType = scrollSnapType;
    // The click that ends a drag is only dispatched after this event.
    setTimeout(() => drag.abort());
  };
  addEventListener('pointermove', move, { signal: drag.signal });
  addEventListener('pointerup', release, { signal: drag.signal });
  addEventListener('click', (click) => isDragged && click.stopPropagation(), { signal: drag.signal, capture: true });
};

export const startInBrowser = ({ name, displayName }: { name: string; displayName: string }) => {
  document.title = displayName;
  if (innerWidth > WIDEST_PHONE && window === window.top) return showInPhoneFrame(displayName);
  addEventListener('pointerdown', dragStrip);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
};

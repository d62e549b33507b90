type Fiber = { type: unknown; memoizedProps: Record<string, unknown>; return: Fiber | null };
type TouchSlop = { left?: number; right?: number; top?: number; bottom?: number };

/**
 * Enlarges all texts as the phone's setting does. Returns the controls without an accessible name or with a small touch
 * area, and the elements that are too wide. The function runs in the page, so it can't use anything outside itself.
 */
export const findFaults = (textSize: number) => {
  const SMALLEST_TOUCH_AREA = 44;

  const reactPartOf = (element: Element, part: string) => {
    const key = Object.keys(element).find((name) => name.startsWith(part)) ?? '';
    return (element as unknown as Record<string, unknown>)[key];
  };

  /** A property of the React component that rendered the element. Not all of these properties reach the DOM. */
  const propertyOf = (element: Element, name: string) => {
    let fiber = (reactPartOf(element, '__reactFiber$') as Fiber | undefined)?.return;
    while (fiber && typeof fiber.type !== 'string') {
      if (fiber.memoizedProps[name] !== undefined) return fiber.memoizedProps[name];
      fiber = fiber.return;
    }
    return undefined;
  };

  const enlargeTexts = () => {
    const texts = [...document.querySelectorAll<HTMLElement>('[dir=auto], [dir=auto] span, input, textarea')]
      .filter((text) => !text.dataset.isEnlarged)
      .map((text) => {
        const { fontSize, lineHeight } = getComputedStyle(text);
        return { text, fontSize: parseFloat(fontSize), lineHeight: parseFloat(lineHeight) };
      });
    for (const { text, fontSize, lineHeight } of texts) {
      const factor = Math.min(textSize, Number(propertyOf(text, 'maxFontSizeMultiplier') ?? textSize));
      text.style.fontSize = `${fontSize * factor}px`;
      text.style.lineHeight = `${lineHeight * factor}px`;
      text.dataset.isEnlarged = 'true';
    }
  };

  const nameOf = (element: Element) => (element.getAttribute('aria-label') ?? element.textContent ?? '').trim();

  const describe = (element: Element) => {
    const place = element.closest('[role=dialog], [role=region]')?.getAttribute('aria-label') ?? 'Elsewhere';
    return `${place}: ${nameOf(element) || element.outerHTML.slice(0, 200)}`;
  };

  const isControl = (element: Element) => {
    if (element.matches('input, textarea')) return true;
    const { onClick } = (reactPartOf(element, '__reactProps$') ?? {}) as { onClick?: unknown };
    const { pointerEvents, display } = getComputedStyle(element);
    const canBePressed = onClick && pointerEvents !== 'none' && element.getAttribute('aria-disabled') !== 'true';
    // Links within a text are only as high as their line.
    return canBePressed && display !== 'inline';
  };

  const isTooSmall = (element: Element) => {
    const { width, height } = element.getBoundingClientRect();
    const { left = 0, right = 0, top = 0, bottom = 0 } = (propertyOf(element, 'hitSlop') ?? {}) as TouchSlop;
    return Math.round(Math.min(width + left + right, height + top + bottom)) < SMALLEST_TOUCH_AREA;
  };

  const isTooWide = (element: Element) => {
    let frame = element.parentElement;
    while (frame && getComputedStyle(frame).overflow !== 'hidden') frame = frame.parentElement;
    // Decorations may be wider than their frame.
    if (frame !== document.body && !nameOf(element) && !element.matches('input, textarea')) return false;
    const { left, right } = element.getBoundingClientRect();
    const place = frame?.getBoundingClientRect() ?? { left: 0, right: window.innerWidth };
    return left < place.left - 0.5 || right > place.right + 0.5;
  };

  enlargeTexts();
  const shown = [...document.querySelectorAll('#root *')].filter(
    (element) => element.checkVisibility() && element.getBoundingClientRect().width > 0,
  );
  const controls = shown.filter(isControl);
  return [
    ...controls.filter((control) => !nameOf(control)).map((control) => `${describe(control)} has no name`),
    ...controls.filter(isTooSmall).map((control) => `${describe(control)} is too small`),
    ...shown.filter(isTooWide).map((element) => `${describe(element)} is too wide`),
  ];
};

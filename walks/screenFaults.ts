/**
 * What no screen may show: a text's key or a value of the program in the place of a text, and a control whose name
 * nobody can hear. It runs in the page, so it uses nothing from outside.
 */
export const SCREEN_FAULTS = `(() => {
  const NO_TEXT = /\\b[A-Z][A-Z\\d]+(_[A-Z\\d]+)*\\.[A-Z][A-Z\\d_.]{2,}\\b|\\{\\{\\w+|\\bundefined\\b|\\bNaN\\b|\\[object |Invalid Date/g;
  const CONTROLS = 'input, textarea, [role=button], [role=link], [role=switch], [role=checkbox], [role=radio], [role=tab], [role=slider]';
  const isSpoken = (element) => element.checkVisibility() && !element.closest('[aria-hidden=true]');
  const nameOf = (element) => (element.getAttribute('aria-label') || element.textContent).trim();
  const controls = [...document.querySelectorAll(CONTROLS)].filter(isSpoken);
  const texts = [document.body.innerText, ...controls.map(nameOf)].join('\\n');
  // A switch that only shows lies inside the row that is pressed, and has its name.
  const nameless = controls.filter((control) => !nameOf(control) && !control.parentElement.closest(CONTROLS));
  return [
    ...(texts.match(NO_TEXT) ?? []).map((text) => '"' + text + '" is shown'),
    ...nameless.map((control) => 'No name: ' + control.outerHTML.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160)),
  ];
})()`;

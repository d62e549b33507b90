import english from '../src/i18n/resources/en.json';

const NO_TEXT = [
  `\\b(${Object.keys(english).join('|')})\\.[\\w{-]\\S*`,
  // A key of a group that does not exist, and the name of an error
  /\b[A-Z][A-Z\d]+(_[A-Z\d]+)*\.[A-Z][A-Z\d_.]{2,}\b/.source,
  /\b(?!QIRO_)[A-Z]{2,}(_[A-Z]{2,})+\b/.source,
  /\{\{\w+|\bundefined\b|\bNaN\b|\[object |Invalid Date/.source,
].join('|');

/**
 * Finds faults that no screen may have: a text key or a program value instead of a text, and controls without an
 * accessible name. The script runs in the page, so it can't use anything outside itself.
 */
export const SCREEN_FAULTS = `(() => {
  const FIELDS = 'input, textarea, [role=slider]';
  const MARKS = '[role=switch], [role=checkbox], [role=radio]';
  const CONTROLS = FIELDS + ', ' + MARKS + ', [role=button], [role=link], [role=tab], [tabindex="0"]';
  const isSpoken = (element) => element.checkVisibility() && !element.closest('[aria-hidden=true]');
  // What a field holds is not its name.
  const nameOf = (element) => (element.getAttribute('aria-label') || (element.matches(FIELDS) ? '' : element.textContent)).trim();
  // A switch that only shows lies inside the row that is pressed, and has its name.
  const onlyShows = (control) => control.matches(MARKS) && control.parentElement.closest(CONTROLS);
  const controls = [...document.querySelectorAll(CONTROLS)].filter(isSpoken);
  const texts = [document.body.innerText, ...controls.map(nameOf)].join('\\n');
  const nameless = controls.filter((control) => !nameOf(control) && !onlyShows(control));
  return [
    ...new Set(texts.match(/${NO_TEXT}/g)?.map((text) => '"' + text + '" is shown')),
    ...nameless.map((control) => 'No name: ' + control.outerHTML.replace(/ (class|style)="[^"]*"/g, '').slice(0, 160)),
  ];
})()`;

import english from '../src/i18n/resources/en.json';

const NO_TEXT = [
  `\\b(${Object.keys(english).join('|')})\\.[\\w{-]\\S*`,
  // A key of a group that does not exist, and the name of a failure
  /\b[A-Z][A-Z\d]+(_[A-Z\d]+)*\.[A-Z][A-Z\d_.]{2,}\b/.source,
  /\b(?!QIRO_)[A-Z]{2,}(_[A-Z]{2,})+\b/.source,
  /\{\{\w+|\bundefined\b|\bNaN\b|\[object |Invalid Date/.source,
].join('|');

/**
 * What no screen may show: a text's key or a value of the program in the place of a text, and a control whose name
 * nobody can hear. It runs in the page, so it uses nothing from outside.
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

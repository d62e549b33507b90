/*
 * Serves one HTML page that shows the simulated world as sections of rows and lets a person act on
 * it. A GET draws every section from the world as it is at that moment; the script in the page
 * repeats that GET each second and after each submit, and swaps in what differs. A POST carries
 * the text address of a control, which is looked up in newly built rows and run with the other
 * form values. Nothing is remembered between requests, so that address is all that ties a button
 * to its action.
 */
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { World } from '../world';
import type { Control, Field, Row, Section } from './section';
import { SECTIONS } from './sections';

/**
 * The first `td` of a row holds its state, since the name is a `th`; `pre-line` there turns line
 * feeds in the state into visible line breaks.
 */
const STYLE = `
  body { font: 15px/1.4 sans-serif; max-width: 60rem; margin: 0 auto 4rem; padding: 0 1rem }
  [role=status] { position: sticky; top: 0; margin: 0; padding: 0.5rem; background: #fff3c4 }
  [role=status]:empty { display: none }
  nav a { margin-right: 1rem; white-space: nowrap }
  table { width: 100%; border-collapse: collapse }
  th, td { padding: 0.4rem; border-top: 1px solid #ddd; text-align: left; vertical-align: top }
  th { width: 30% }
  td:first-of-type { white-space: pre-line; overflow-wrap: anywhere }
  form { display: inline-block; margin: 0 0.5rem 0.2rem 0 }`;

// Replace only rows that have changed, so that anything typed or chosen in the other rows stays.
const KEEP_UP_TO_DATE = `
  const draw = async () => {
    const fresh = new DOMParser().parseFromString(await (await fetch(location.pathname)).text(), 'text/html');
    for (const body of fresh.querySelectorAll('tbody')) {
      const shown = document.getElementById(body.id);
      if (shown.rows.length !== body.rows.length) shown.replaceWith(body);
      else [...body.rows].forEach((row, at) => row.isEqualNode(shown.rows[at]) || shown.rows[at].replaceWith(row));
    }
  };
  setInterval(draw, 1000);
  addEventListener('submit', async (event) => {
    event.preventDefault();
    const answer = await fetch(location.pathname, { method: 'POST', body: new FormData(event.target) });
    document.querySelector('[role=status]').textContent = await answer.text();
    draw();
  });`;

/**
 * If no option equals `value`, none is marked and the browser preselects the first.
 */
const fieldHtml = ({ name, value = '', options }: Field) =>
  options
    ? html`<select name="${name}" aria-label="${name}">
        ${options.map((option) => html`<option ${option === value ? 'selected' : ''}>${option}</option>`)}
      </select> `
    : html`<input name="${name}" aria-label="${name}" placeholder="${name}" value="${value}" /> `;

/**
 * Drawing and lookup must build the same text, for example "The phone / Location / Switch off". As
 * the label is part of it, a button drawn before the state changed finds no match, instead of
 * doing the opposite of what it says.
 */
const addressOf = (section: Section, row: Row, control: Control) =>
  [section.title, row.name, control.label].join(' / ');

const rowHtml = (section: Section, row: Row) => html`<tr>
  <th scope="row">${row.name}</th>
  <td>${row.link ? html`<a href="${row.link}" target="_blank">${row.state}</a>` : row.state}</td>
  <td>
    ${row.controls?.map(
      (control) => html`<form>
        <input type="hidden" name="control" value="${addressOf(section, row, control)}" />
        ${control.fields?.map(fieldHtml)}<button>${control.label}</button>
      </form>`,
    )}
  </td>
</tr>`;

/**
 * The ids come from the position in SECTIONS, and the script pairs old and new table bodies by
 * them. `raw` keeps the style and script from being escaped; all other values pass through the
 * escaping of `html`.
 */
const pageHtml = (world: World) => html`<!doctype html>
  <meta name="viewport" content="width=device-width" />
  <title>The simulated world</title>
  <style>${raw(STYLE)}</style>
  <p role="status"></p>
  <h1>The simulated world</h1>
  <nav>${SECTIONS.map(({ title }, at) => html`<a href="#section-${at}">${title}</a> `)}</nav>
  ${SECTIONS.map(
    (section, at) => html`<h2 id="section-${at}">${section.title}</h2>
      <table aria-labelledby="section-${at}">
        <tbody id="rows-${at}">${section.rows(world).map((row) => rowHtml(section, row))}</tbody>
      </table>`,
  )}
  <script>${raw(KEEP_UP_TO_DATE)}</script>`;

/**
 * Builds the rows again, so a control counts only if the world still offers it now. If two
 * controls had the same address, the first would win.
 */
const findControl = (world: World, address: string) => {
  for (const section of SECTIONS) {
    for (const row of section.rows(world)) {
      const control = row.controls?.find((offered) => addressOf(section, row, offered) === address);
      if (control) return control;
    }
  }
  throw new Error('That cannot be done any more.');
};

/** The page on which a person operates the simulated equipment and people */
export const worldPage = (world: World) =>
  new Hono()
    .get('/', (context) => context.html(pageHtml(world)))
    .post('/', async (context) => {
      // `control` is the hidden input of the form and the rest are the fields by name, so no field
      // may be called `control`.
      const { control, ...values } = await context.req.parseBody<Record<string, string>>();
      try {
        const told = await findControl(world, control).run(values);
        // A result that is no string, such as the undefined of a plain switch, becomes empty text,
        // which clears and hides the status line.
        return context.text(typeof told === 'string' ? told : '');
      } catch (failure) {
        // The script shows the answer whatever its status, so the message of a failed lookup or
        // `run` reaches the person in the same way as a result.
        return context.text((failure as Error).message, 409);
      }
    });

/*
 * Walks the requests for support between an owner and a technician, and the owner's list of
 * technicians. All phones of a test share one cloud, whose tickets, sites and accounts the tests
 * read and also change, as if somebody else had done it on another phone. Such changes are made
 * before the login if the app is to fetch them, or after it if the app is to work with outdated
 * data. Many steps are refused once and then repeated, to check that an error leaves the user
 * where he was.
 */
import { button, dismissError, untilIdle } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { drag, enter, goOffline, LENA, OTTO, onSecondPhone, TINA } from './people';
import { watchToasts } from './toasts';

jest.setTimeout(90_000);

let app: WalkedApp;
let toasts: Awaited<ReturnType<typeof watchToasts>>;
beforeEach(async () => {
  // The phone's time zone differs from UTC, so that the walk notices times in the wrong zone.
  app = await openApp({ timezoneId: 'Asia/Kathmandu' });
  toasts = await watchToasts(app);
});
afterEach(() => app.close());

const VILLA = 101;
const GARAGE_DOOR = 1003;
const LENAS_ID = 5;

/**
 * Takes the phone as a parameter, because the technician uses it on the second phone.
 */
const openRequests = async (phone: WalkedApp) => {
  await phone.tapIcon('profile');
  await phone.tap('HOME.DASHBOARD_CARD.ANSWERED_TICKETS');
};

/** The next request about support is answered, and the one after it is refused. */
const refuseSecond = () => {
  app.cloud.faults.delayNext('/support/tickets', 0);
  app.cloud.faults.refuseNext('/support/tickets', 50);
};

const askForSupport = async () => {
  await app.tapIcon('more');
  await app.tap('EDIT_INSTALLATION.ASK_SUPPORT');
};

test('an owner finds a technician and asks for support, she closes the request, and he reads her note', async () => {
  const { cloud } = app;
  // An open request for the installation would prevent a new one. The technician is removed as
  // well, so that the app has to ask for one. Both happen before the login, which fetches these
  // data.
  cloud.tickets.length = 0;
  for (const site of cloud.sites) if (site.id === VILLA) site.technicianId = undefined;
  await enter(app, OTTO);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Villa Brandt');
  await askForSupport();
  await app.tap('NO_TECHNICIAN_ASSOCIATED.BUTTON');

  // A code has eight characters. Seven can't be searched for, and the eight that follow belong to
  // nobody.
  await app.type('GLOBAL.SEARCH', 'lm93wd7');
  expect(await button(app, 'ADD_TECHNICIAN.BUTTON_FIND').isDisabled()).toBe(true);
  await app.type('GLOBAL.SEARCH', 'lm93wd7x');
  await app.tap('ADD_TECHNICIAN.BUTTON_FIND');
  await app.sees('ADD_TECHNICIAN.NO_TECHNICIAN_TITLE');
  await app.type('GLOBAL.SEARCH', 'lm93wd7h');
  await app.tap('ADD_TECHNICIAN.BUTTON_FIND');
  await button(app, 'ADD_TECHNICIAN.BUTTON_ADD').waitFor();
  // After typing another code, the user must search again before a technician can be added.
  await app.type('GLOBAL.SEARCH', 'tk48r2qx');
  await app.tap('ADD_TECHNICIAN.BUTTON_FIND');
  await app.sees('Tina Keller');
  await app.type('GLOBAL.SEARCH', 'lm93wd7h');
  await app.tap('ADD_TECHNICIAN.BUTTON_FIND');
  await app.sees('Lena Moser');
  // She is added to the owner's technicians, but not yet to the installation.
  cloud.faults.refuseNext('/assign-technician', 50);
  await button(app, 'ADD_TECHNICIAN.BUTTON_ADD').click();
  await dismissError(app, 'ADD_TECHNICIAN.ADD_ERROR_TOAST');
  // The app must have finished its own work before the cloud's data change under it.
  await untilIdle(app);
  // The owner's other phone takes her out of the list. The try after the refusal adds her again.
  cloud.accounts.find(({ username }) => username === OTTO.username)?.technicianIds.pop();
  // This press still ends with an error because she is missing from the list again. The one after
  // it succeeds, and the app goes on to the request by itself.
  await button(app, 'ADD_TECHNICIAN.BUTTON_ADD').click();
  await dismissError(app, 'ADD_TECHNICIAN.ADD_ERROR_TOAST');
  await button(app, 'ADD_TECHNICIAN.BUTTON_ADD').click();

  await app.sees('Technician: Lena Moser');
  // Next needs more than the technician: the description and the device follow.
  expect(await button(app, 'GLOBAL.NEXT').isDisabled()).toBe(true);
  await app.type('CREATE_TICKET_FIRST_STEP.DESCRIPTION', 'It stops half way.');
  await button(app, 'CREATE_TICKET_FIRST_STEP.SELECT_DEVICE').click();
  await app.tap('Garage door');
  await app.tap('GLOBAL.ADD');
  await app.tap('GLOBAL.NEXT');

  // If the new start is after the proposed end, the end moves too.
  await app.page.getByRole('button', { name: /^Start date/ }).click();
  // The calendar is in the app's language.
  await app.sees('We');
  // The 20th of the next month is in the future, whatever day it is today.
  await app.page.getByTestId('btn-next').click();
  await app.tap('20');
  await app.tap('GLOBAL.CONFIRM');
  // The name of the button contains its value, so finding it already shows that the end has moved
  // to the 20th. The time is read from the same text and compared with the ticket below. If there
  // were no time in it, that comparison would fail.
  const end = app.page.getByRole('button', { name: /^End date, 20\// });
  const [shownTime] = (await end.getAttribute('aria-label'))?.match(/\d\d:\d\d/) ?? [];

  cloud.faults.refuseNext('/support/tickets', 50);
  await app.tap('CREATE_TICKET_SECOND_STEP.BUTTON');
  await dismissError(app, 'CREATE_TICKET_SECOND_STEP.ERROR');
  // The creation is answered, and whatever the app sends to this address next is refused. The
  // result must be shown all the same, and the double click must not create a second ticket: the
  // comparison below also fails for a list of another length.
  refuseSecond();
  await button(app, 'CREATE_TICKET_SECOND_STEP.BUTTON').dblclick();
  await app.sees(read('CREATE_TICKET_RESULT.DESCRIPTION', { email: LENA.username }));
  expect(cloud.tickets).toMatchObject([
    { siteId: VILLA, technicianId: LENAS_ID, deviceIds: [GARAGE_DOOR], note: 'It stops half way.' },
  ]);
  // The ticket must hold the time as the phone shows it. Nepal is 5 hours and 45 minutes ahead of
  // UTC, so 10:00 would turn into 04:15 if the app sent UTC, and the check would fail.
  expect(cloud.tickets[0].startDate).toMatch(new RegExp(`^\\d{4}-\\d\\d-20T${shownTime}`));
  expect(cloud.tickets[0].endDate).toBe(cloud.tickets[0].startDate);

  await app.tap('CREATE_TICKET_RESULT.BUTTON');
  // Asking again for the same installation must lead to the open request instead of creating
  // another one.
  await askForSupport();
  await app.tap('REQUEST_ALREADY_OPEN.LINK');
  await app.sees('+431555050');
  await app.misses('TECHNICIAN_DETAIL.LINK');
  await app.tapIcon('arrow-left');

  // The first phone stays open meanwhile with its old data, which the end of this test relies on.
  await onSecondPhone(app, LENA, async (lena) => {
    await openRequests(lena);
    // Requests are made by owners, so a technician has no button for a new one.
    await lena.misses('SUPPORT_REQUEST.BUTTON');
    await lena.tap('Administrator: Otto Brandt');
    await lena.sees('Garage door');
    await lena.tap('INSTALLATION_DETAILS_REQUEST_STATUS.TECHNICIAN_PENDING');
    await lena.sees('It stops half way.');
    await lena.tap('TICKET_DETAIL.LINK_CLOSED_INSTALLATOR');
    await lena.sees('+4922155502');
    await lena.tapIcon('arrow-left');

    await lena.tap('TICKET_DETAIL.BUTTON');
    await lena.type('CLOSE_TICKET.INPUT', 'Photocell cleaned.');
    // The button on the page opens a dialog that asks again. The same text can occur more than
    // once in that dialog, and the last one is the button that confirms.
    const closeIt = async () => {
      await button(lena, 'CLOSE_TICKET.BUTTON').click();
      await lena.page.getByRole('dialog').getByText(read('CLOSE_TICKET.BUTTON')).last().click();
    };
    cloud.faults.refuseNext('/close', 50);
    await closeIt();
    await dismissError(lena, 'CLOSE_TICKET.ERROR');
    // The ticket is closed, but the request that follows is refused. The app must still treat the
    // ticket as closed and show it that way.
    refuseSecond();
    await closeIt();
    await lena.sees('HEADERS.TITLE_INSTALLATION');
    await lena.sees('SUPPORT_REQUEST_DRAWER.CLOSED');
    // Shows that the refused request was really sent. Without it, the steps above would not have
    // tested the failure.
    expect(cloud.faults.haveMet()).toBe(true);
    await lena.tap('Villa Brandt');
    await lena.tap('GLOBAL.OK_UNDERSTOOD');

    await app.tapIcon('more');
    await app.tap('EDIT_INSTALLATION.REQUESTS');
    // The owner's phone still shows the request as pending. Dragging the list down fetches it
    // again.
    await drag(app, 'SUPPORT_REQUEST_DRAWER.PENDING', { down: 150 });
    await app.tap('SUPPORT_REQUEST_DRAWER.CLOSED');
    await app.sees('Photocell cleaned.');
    await app.misses('TICKET_DETAIL.BUTTON');
  });
});

test('the owner of an installation is shown whole although he chose this technician after her login', async () => {
  const otto = app.cloud.accounts.find(({ username }) => username === OTTO.username);
  // `splice(0)` empties the array in place and returns what was in it. During her login, the cloud
  // therefore doesn't count her among his technicians, and the app can't have fetched his details
  // then.
  const technicianIds = otto?.technicianIds.splice(0) ?? [];
  await enter(app, TINA);
  // From here on she is his technician again, and the app has to fetch what it lacks when his page
  // is opened. His phone number is the sign that it did.
  otto?.technicianIds.push(...technicianIds);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Villa Brandt');
  await app.tap('Otto Brandt');
  await app.sees('+4922155502');
  await app.tapIcon('arrow-left');
  await app.tap('INSTALLATION_DETAILS_REQUEST_STATUS.TECHNICIAN_PENDING');
  await app.tap('TICKET_DETAIL.LINK_CLOSED_INSTALLATOR');
  await app.sees('+4922155502');
});

test("an owner's technicians are fetched when they are needed, if that failed at the login", async () => {
  app.cloud.tickets.length = 0;
  app.cloud.faults.refuseNext('/users/technicians', 50);
  await enter(app, OTTO);
  // The failure must have happened during the login, or the rest would test an ordinary case.
  expect(app.cloud.faults.haveMet()).toBe(true);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Villa Brandt');
  // The second attempt to fetch them fails as well. The app must then show an error and not claim
  // that there is no technician. The menu stays open, so the entry can be pressed again.
  app.cloud.faults.refuseNext('/users/technicians', 50);
  await askForSupport();
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  expect(await app.shows('NO_TECHNICIAN_ASSOCIATED.TITLE')).toBe(false);
  await app.tap('EDIT_INSTALLATION.ASK_SUPPORT');
  await app.sees('Technician: Tina Keller');
});

test('the list of requests is filtered until it is refreshed, and offline opens only closed requests', async () => {
  await enter(app, OTTO);
  await app.tap('EDIT_INSTALLATION.ASK_SUPPORT');
  const drawer = app.page.getByRole('dialog');
  // The list must be there before the other installation is counted, as the count doesn't wait and
  // would be 0 in an empty drawer.
  await drawer.getByText('Brandt Bakery').waitFor();
  // Somebody else has shared a gateway of this installation with the owner.
  expect(await drawer.getByText('Autohaus Keller').count()).toBe(0);
  await app.goBack();
  await drawer.waitFor({ state: 'detached' });
  // The waiting starts before the page is opened, because the answer could otherwise arrive
  // unnoticed. The list is used only after the whole answer is there, so that it doesn't change
  // during the filtering.
  const fetched = app.page.waitForResponse(/support\/tickets/);
  await openRequests(app);
  await (await fetched).finished();
  await app.sees('3 requests');

  await app.tapIcon('filter-list');
  await app.tick('SUPPORT_REQUEST_DRAWER.CLOSED');
  await app.tap('GLOBAL.APPLY');
  await app.sees('2 requests');
  // The search works on top of the filter: 3 requests, of which 2 are closed, and 1 of these
  // matches. Emptying the field leaves only the filter.
  await app.type('GLOBAL.SEARCH', 'rossi');
  await app.sees('1 request');
  await app.type('GLOBAL.SEARCH', '');
  // Refreshing shows all 3 requests again, but the drawer must still have its choice ticked, so
  // that the user can apply it once more.
  await drag(app, 'Technician: Marco Rossi', { down: 150 });
  await app.sees('3 requests');
  await app.tapIcon('filter-list');
  await app.page.getByRole('checkbox', { name: read('SUPPORT_REQUEST_DRAWER.CLOSED'), checked: true }).waitFor();
  await app.tap('SUPPORT_REQUEST_DRAWER.LINK');
  await app.tap('GLOBAL.APPLY');

  // Marco has no technician code, so he can't receive requests.
  await app.tap('SUPPORT_REQUEST.BUTTON');
  await app.page.getByRole('dialog').getByText('Brandt Bakery').click();
  await app.tap('GLOBAL.CHOOSE');
  await app.sees('NO_TECHNICIAN_ASSOCIATED.TITLE');
  await app.goBack();
  await app.misses('NO_TECHNICIAN_ASSOCIATED.TITLE');

  await goOffline(app);
  // This request is still open, so without a connection there is only a toast. The closed one
  // after it must open with its note.
  await app.tap('Villa Brandt');
  await toasts.untilTold('SUPPORT_REQUEST.TOAST');
  await app.tap('Holiday cottage');
  await app.sees('The power supply is in place.');
});

test('a technician can be removed only without installations, and another one can be assigned', async () => {
  // This is the cloud's own object, so it shows a later change of the technician without being
  // searched for again.
  const bakery = app.cloud.sites.find(({ name }) => name === 'Brandt Bakery');
  // `checked` is the state before the press. The switch is found only in that state, so each call
  // also checks the result of the one before.
  const toggleBakery = async (checked: boolean) => {
    await app.page.getByRole('switch', { name: 'Brandt Bakery', checked }).click();
    await untilIdle(app);
  };
  await enter(app, OTTO);
  await app.tap('TECHNICIAN_LIST.TITLE');
  await app.tap('Marco Rossi');
  await app.tap('TECHNICIAN_DETAIL.LINK');
  // He still has an installation, so he can't be removed yet.
  await dismissError(app, 'TECHNICIAN_DETAIL.NOT_ALLOWED_TOAST');

  await app.tap('TECHNICIAN_DETAIL.BUTTON');
  await app.sees('Associate with: Tina Keller');
  app.cloud.faults.refuseNext('unassign-technician', 50);
  await toggleBakery(true);
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  // The switch must be on again after the refusal, or it would not be found here.
  await toggleBakery(true);
  await app.page.getByRole('switch', { name: 'Brandt Bakery', checked: false }).waitFor();
  await app.tapIcon('arrow-left');
  const remove = async () => {
    await app.tap('TECHNICIAN_DETAIL.LINK');
    await button(app, 'DELETE_TECHNICIAN.BUTTON').click();
  };
  await remove();
  await app.sees('My technicians (1)');

  await app.tap('ADD_TECHNICIAN.BUTTON_ADD');
  // The codes are in capitals here and in small letters in the first test, and both must be found.
  // This technician is already in the list, which a banner says instead of offering to add her.
  await app.type('GLOBAL.SEARCH', 'TK48R2QX');
  await app.tap('ADD_TECHNICIAN.BUTTON_FIND');
  await app.sees('ADD_TECHNICIAN.BANNER');
  await app.type('GLOBAL.SEARCH', 'LM93WD7H');
  await app.tap('ADD_TECHNICIAN.BUTTON_FIND');
  await button(app, 'ADD_TECHNICIAN.BUTTON_ADD').click();
  await app.sees('My technicians (2)');
  await app.tap('Lena Moser');
  await app.tap('TECHNICIAN_DETAIL.BUTTON');
  await toggleBakery(false);
  // The switch could change before the cloud has the new technician, so the test waits for the
  // cloud itself.
  await app.until(() => bakery?.technicianId === LENAS_ID);

  // The owner's other phone is the first to remove her.
  await toggleBakery(true);
  app.cloud.accounts.find(({ username }) => username === OTTO.username)?.technicianIds.pop();
  await app.tapIcon('arrow-left');
  await remove();
  // Although the cloud reports an error, the list must afterwards be right and no longer contain
  // her.
  await dismissError(app, 'GLOBAL.ERRORS.64');
  await app.tapIcon('arrow-left');
  await app.sees('My technicians (1)');
});

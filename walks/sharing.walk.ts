/*
 * Walks the sharing of a gateway with final users, from the invitation to the end of the sharing.
 * Before a test, the app is opened at the sharing page of one gateway. The tests act on the
 * screens and compare them with `app.cloud.shares`, the list of shares that the cloud holds, which
 * they also change behind the app's back. The number in the title of the users' page shows whether
 * the app has taken over a change.
 */
import { button, dismissError } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';
import { watchToasts } from './toasts';

jest.setTimeout(90_000);

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
  await openInstallations(app);
  await app.tap('Autohaus Keller');
  await app.tap('Office gateway');
  await app.tap('GATEWAY_DETAILS.MANAGEMENT_CARDS.SHARE');
});
afterEach(() => app.close());

const usersTitle = (number: number) => read('ENABLED_FINAL_USERS.TITLE', { number: String(number) });
const licences = (active: number, total: number) =>
  read('LICENSES_PROGRESS_BAR.LICENSES', { activeLicenses: String(active), totalLicenses: String(total) });
/**
 * Gives undefined if there is no such share, which the tests use to check that one is gone. The
 * address must match exactly, including upper and lower case.
 */
const shareOf = (email: string) => app.cloud.shares.find((share) => share.email === email);

const chooseQuota = async (quota: string) => {
  await app.page.getByRole('button', { name: read('MANAGE_LICENSES.PLACEHOLDER') }).click();
  await app.page.getByRole('radio', { name: quota }).click();
  await app.tap('GLOBAL.CHOOSE');
};

test('an invitation is refused, sent to another address and withdrawn', async () => {
  // The labels of required fields start with an asterisk, so it belongs to the name by which a
  // field is found.
  const email = `*${read('CREATE_NEW_ASSOCIATE_CLIENT.EMAIL_PLACEHOLDER')}`;
  // The list of users can't be fetched. After the error is closed, the page must not claim that
  // there are no users.
  app.cloud.faults.refuseNext('/final-users', 53);
  await app.tap('SHARE_DEVICE.ITEM_TWO');
  await app.page.getByRole('alert').getByTestId('close').click();
  await app.misses('ENABLED_FINAL_USERS.EMPTY');
  await app.tap('ENABLED_FINAL_USERS.BUTTON');
  await app.type(email, 'nina@example');
  await app.sees('GLOBAL.ERROR_MAIL');
  // The digit in front is dropped and the one at the end is kept: the share below has the first
  // name "Anna2".
  await app.type(`*${read('SIGNUP.ANAGRAPHIC_DATA.NAME_PLACEHOLDER')}`, '7Anna2');
  await app.type(`*${read('SIGNUP.ANAGRAPHIC_DATA.SURNAME_PLACEHOLDER')}`, 'Müller');
  await chooseQuota('3');
  // The other fields are filled in by now, so it is the incomplete address that keeps the button
  // disabled.
  expect(await button(app, 'SHARE_DEVICE.ITEM_ONE').isDisabled()).toBe(true);

  await app.type(email, 'nina@example.com');
  // No fault is prepared here, so it is the cloud itself that refuses this address. The form keeps
  // its other values, and only the address is typed again.
  await button(app, 'SHARE_DEVICE.ITEM_ONE').click();
  await dismissError(app, 'GLOBAL.ERRORS.66');
  await app.type(email, ' Anna+Gate@Example.com ');
  await button(app, 'SHARE_DEVICE.ITEM_ONE').click();
  await app.tap('SHARE_DEVICE_RESULT.BUTTON');
  // Two users were there before, and the invitation counts as the third. Withdrawing it brings the
  // title back to 2.
  await app.sees(usersTitle(3));
  expect(shareOf('anna+gate@example.com')).toMatchObject({ firstName: 'Anna2', lastName: 'Müller', remotesMax: 3 });

  await app.tap('Anna2 Müller');
  await app.sees('ENABLED_FINAL_USERS.STATE_PENDING');
  // While the invitation is pending, it can be withdrawn, but there is no sharing to end yet.
  await app.misses('FINAL_USER_DETAIL.LINK');
  await app.tap('FINAL_USER_DETAIL.BUTTON_TWO');
  await app.sees(usersTitle(2));
  expect(shareOf('anna+gate@example.com')).toBeUndefined();
});

test('an invitation that was accepted meanwhile is not withdrawn, and becomes a sharing that can be ended', async () => {
  const { shares } = app.cloud;
  // The copy differs from the second share only in the person. It is added before the list is
  // opened, so that the app fetches it with the others.
  shares.push({ ...shares[1], email: 'carla@example.com', firstName: 'Carla', lastName: 'Jansen' });
  await app.tap('SHARE_DEVICE.ITEM_TWO');
  await app.tap('Carla Jansen');
  // The invitation is accepted while its page is open, so the app still offers to withdraw it. The
  // cloud refuses that, and the app must then offer to end the sharing instead.
  await app.byHand('Earlier, to carla@example.com', 'Accept invitation');
  await app.tap('FINAL_USER_DETAIL.BUTTON_TWO');
  await dismissError(app, 'GLOBAL.ERRORS.64');
  await app.tap('FINAL_USER_DETAIL.LINK');
  await app.sees(usersTitle(2));
  expect(shareOf('carla@example.com')).toBeUndefined();
});

test("a final user's devices are unlocked and deleted, the quota changed and the sharing ended", async () => {
  const openDevices = async () => {
    await app.tap('Otto Brandt');
    await app.tap('FINAL_USER_DETAIL.BUTTON_ONE');
  };
  await app.tap('SHARE_DEVICE.ITEM_THREE');
  await app.sees('Tina’s phone');
  // The user's own devices have no quota, unlike those of a final user further down.
  await app.misses('SHARED_DEVICE_LIST_TO_FINAL_USER.BUTTON');
  await app.tapIcon('arrow-left');

  await app.tap('GATEWAY_DETAILS.MANAGEMENT_CARDS.SHARE');
  await app.tap('SHARE_DEVICE.ITEM_TWO');
  await openDevices();
  await app.sees(licences(2, 3));
  await app.tapIcon('lock');
  await app.tap('UNLOCK_CLIENT_DRAWER.TITLE');
  await app.page.getByTestId('lock').waitFor({ state: 'detached' });

  await app.tap('SHARED_DEVICE_LIST_TO_FINAL_USER.BUTTON');
  // Two devices are active, so a quota of 1 is too small and 2 is the smallest that can be saved.
  await chooseQuota('1');
  await app.tap('GLOBAL.SAVE');
  await dismissError(app, 'MANAGE_LICENSES.TOAST');
  await chooseQuota('2');
  app.cloud.faults.refuseNext('/1011/share/', 66);
  await app.tap('GLOBAL.SAVE');
  await dismissError(app, 'GLOBAL.ERRORS.66');
  // The chosen quota must survive the refusal, as it is not chosen again.
  await app.tap('GLOBAL.SAVE');
  await app.sees(usersTitle(2));
  expect(shareOf('otto@example.com')?.remotesMax).toBe(2);

  await openDevices();
  await app.sees(licences(2, 2));
  await app.tapIcon('delete');
  await app.tap('DELETE_CLIENT_DRAWER.TITLE');
  // Deleting a device frees its licence, but leaves the quota at 2.
  await app.sees(licences(1, 2));
  await app.misses('Tablet in the kitchen');
  await app.tapIcon('arrow-left');
  // The watching has to start before the press that causes the toast, or the toast could be
  // missed.
  const { untilTold } = await watchToasts(app);
  await app.tap('FINAL_USER_DETAIL.LINK');
  await untilTold('FINAL_USER_DETAIL.TOAST_DELETE');
  await app.sees(usersTitle(1));
  expect(shareOf('otto@example.com')).toBeUndefined();
});

/*
 * Checks how technicians and customers deal with contacts, associations and transfers of
 * installations, including what happens when another phone or the cloud gets in between. A test
 * usually logs in as the technician, works through the screens, and compares the result with the
 * arrays of the simulated cloud. Those arrays are live, so tests also change them directly to
 * stand for another phone, and renew the list version where the app should notice a changed
 * address book. Faults are set for the next request to an address, and must be in place before the
 * tap that sends it. `app` and `toasts` are created anew before each test.
 */
import { back, button, dismissError, field, untilSynchronised } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { CARLA, drag, enter, goOffline, LENA, onSecondPhone, TINA } from './people';
import { watchToasts } from './toasts';

jest.setTimeout(90_000);

let app: WalkedApp;
let toasts: Awaited<ReturnType<typeof watchToasts>>;
beforeEach(async () => {
  app = await openApp();
  // Watching starts before the first tap, so a toast that has already disappeared still counts for
  // `untilTold` and `timesTold`.
  toasts = await watchToasts(app);
});
afterEach(() => app.close());

const EMAIL = 'CREATE_NEW_ASSOCIATE_CLIENT.EMAIL_PLACEHOLDER';
const PHONE = 'SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_TELEPHONE';
const AUTOHAUS = 102;

const typeName = async (firstName: string, lastName: string) => {
  await app.type('*Name', firstName);
  await app.type('*Surname', lastName);
};

/**
 * Looks in the cloud and not on the screen. The result is computed on every call, so it can be
 * polled, and an empty list means that no such contact exists there.
 */
const contactsNamed = (name: string) => app.cloud.contacts.filter(({ lastName }) => lastName === name);

const openInstallation = async (name: string) => {
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap(name);
};

test('a technician transfers an installation to a new customer, who can then open it', async () => {
  await enter(app, TINA);
  await openInstallation('Autohaus Keller');
  await app.tap('Greta Hahn');
  await app.tap('CONTACT_DETAIL.LINK_REMOVE');
  await button(app, 'REMOVE_ASSOCIATION.BUTTON').click();
  await app.tap('DELETE_TRANSFER_RESULT.LINK');
  await app.tap('CONTACTS_LIST.NO_CLIENT_BUTTON');

  // The contact is created, but the list can't be fetched. The second press must edit the contact, not add another.
  await typeName('Carla', 'Hansen');
  await app.page.route('**/v1/local/users', async (route) => {
    // Only fetching the list fails, and only once the new contact exists. The request that creates
    // it and any earlier fetch go through.
    if (route.request().method() === 'GET' && contactsNamed('Hansen').length) await route.abort();
    else await route.continue();
  });
  await app.tap('GLOBAL.CONTINUE');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  await app.page.unrouteAll();
  // The other surname makes the two outcomes distinguishable: an edit leaves only Jansen in the
  // cloud, while a second contact would leave Hansen there too. This is checked after the
  // transfer.
  await typeName('Carla', 'Jansen');
  await app.tap('GLOBAL.CONTINUE');

  await app.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
  await app.tap('ADD_EMAIL_REQUEST.BUTTON');
  // A failed transfer leaves the new address with the customer. It can be taken back.
  app.cloud.faults.refuseNext('/sites/transfer', 64);
  await app.type(EMAIL, 'karla@example.com');
  await app.tap('GLOBAL.SAVE_AND_MOVE_ON');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  await app.type(EMAIL, '');
  await app.tap('GLOBAL.SAVE_AND_MOVE_ON');
  await app.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
  // An array in `toMatchObject` must also have the same length, so this checks for exactly one
  // contact as well as for the removed address.
  expect(contactsNamed('Jansen')).toMatchObject([{ email: '' }]);

  await app.tap('ADD_EMAIL_REQUEST.BUTTON');
  await app.type(EMAIL, ' Carla@Example.com');
  app.cloud.faults.refuseNext('/transfer-sites', 50);
  await app.tap('GLOBAL.SAVE_AND_MOVE_ON');
  // The phone could not read the request that it has just sent, and must not send a second one.
  await app.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
  await app.sees('CONTACT_DETAIL.TRANSFER_PENDING');
  expect(contactsNamed('Jansen')).toMatchObject([{ email: CARLA.username }]);
  expect(contactsNamed('Hansen')).toEqual([]);

  // The reminder goes to the invited person, whichever contact is on screen.
  await app.tapIcon('arrow-left');
  await app.tap('Paul Winter');
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('CONTACT_DETAIL.LINK_EMAIL');
  await button(app, 'RESEND_EMAIL_CONFIRM.BUTTON').click();
  await app.sees(read('EMAIL_TRANFER_RESEND_RESULT.DESCRIPTION', { email: CARLA.username }));
  // One mail is from the transfer and one from the reminder. The refused transfer sent none, and
  // Paul, who was selected when the reminder was sent, got none either.
  expect(app.cloud.mails).toEqual(Array(2).fill({ to: CARLA.username, about: 'transfer', subjectId: AUTOHAUS }));

  await app.byHand('2. to carla@example.com', 'Accept transfer');
  // The reminder replaces the first invitation. Once the second link has been used, the first one
  // must not work any more.
  await expect(app.byHand('1. to carla@example.com', 'Accept transfer')).rejects.toThrow('used or withdrawn');
  await onSecondPhone(app, CARLA, async (carla) => {
    await carla.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
    await carla.tap('Autohaus Keller');
    await carla.sees('Office gateway');
  });
});

test('a transfer is cancelled, a customer is associated, and the association cannot be removed offline', async () => {
  const autohaus = app.cloud.sites.find(({ id }) => id === AUTOHAUS);
  // Done before the login, so that the app fetches the installation without a customer from the
  // start.
  if (autohaus) autohaus.localUserId = undefined;
  await enter(app, TINA);
  await openInstallation('Autohaus Keller');
  await app.tap('USER_CARD.NO_ASSOCIATE');
  await app.tap('Paul Winter');
  // A second tap on the same customer takes the selection back, which leaves nothing to continue
  // with. The third tap selects him again.
  await app.tap('Paul Winter');
  expect(await button(app, 'GLOBAL.CONTINUE').isDisabled()).toBe(true);
  await app.tap('Paul Winter');
  await app.tap('GLOBAL.CONTINUE');

  await app.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
  await app.tap('CONTACT_DETAIL.BUTTON_ABORT');
  await app.page
    .getByRole('dialog')
    .getByRole('button', { name: read('ABORT_TRANSFER_INSTALLATION.BUTTON') })
    .click();
  await app.sees('DELETE_TRANSFER_RESULT.TITLE_TRANSFER');
  expect(app.cloud.transfers.filter(({ siteId }) => siteId === AUTOHAUS)).toEqual([]);

  await app.tap('DELETE_TRANSFER_RESULT.BUTTON_ASSOCIATION');
  await app.tap('USER_CARD.NO_ASSOCIATE');
  await app.tap('Otto Brandt');
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('CONTACT_DETAIL.LINK_ASSOCIATE');
  await toasts.untilTold('CONTACT_DETAIL.ASSOCIATION_TOAST');
  // 301 is the identifier of Otto Brandt. `autohaus` is the cloud's own object, so it shows the
  // association without another search.
  expect(autohaus?.localUserId).toBe(301);

  await goOffline(app);
  await app.tap('CONTACT_DETAIL.LINK_REMOVE');
  await button(app, 'REMOVE_ASSOCIATION.BUTTON').click();
  await dismissError(app, 'NO_CONNECTION_TOAST');
  await app.tap('DELETE_TRANSFER_RESULT.BUTTON_ASSOCIATION');
  // The removal failed, so the customer has to be shown as before.
  await app.sees('GLOBAL.ASSOCIATE_CLIENT');
  await app.sees('Otto Brandt');
});

test('an installation is handed over, comes back, and is handed over again', async () => {
  const { contacts, sites, transfers } = app.cloud;
  // Each of the two needs the other in the address book. The copy for Lena keeps the owner of the
  // first contact, and Tina's entry belongs to user 5, who is Lena.
  contacts.push(
    { ...contacts[0], id: 309, firstName: 'Lena', lastName: 'Maier', email: LENA.username },
    { ...contacts[0], id: 310, ownerId: 5, firstName: 'Tina', lastName: 'Kraus', email: TINA.username },
  );
  const autohaus = sites.find(({ id }) => id === AUTOHAUS);
  if (autohaus) autohaus.localUserId = 309;
  await enter(app, TINA);
  await openInstallation('Autohaus Keller');
  await app.tap('Lena Maier');
  await app.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
  await app.sees('CONTACT_DETAIL.TRANSFER_PENDING');
  // Accepting happens outside the app, so this phone still shows the transfer as pending and
  // offers to cancel it.
  await app.byHand('1. to lena@example.com', 'Accept transfer');

  // Too late to cancel: the cloud refuses it, and the app shows that Lena has accepted.
  await app.tap('CONTACT_DETAIL.BUTTON_ABORT');
  await app.page
    .getByRole('dialog')
    .getByRole('button', { name: read('ABORT_TRANSFER_INSTALLATION.BUTTON') })
    .click();
  await dismissError(app, 'GLOBAL.ERRORS.65');
  await app.misses('CONTACT_DETAIL.BUTTON_ABORT');
  await app.misses('CONTACT_DETAIL.BUTTON_TRANSFER');
  // The refused cancellation has neither removed the transfer nor reset it, and there is still
  // only one for this installation.
  expect(transfers.filter(({ siteId }) => siteId === AUTOHAUS)).toMatchObject([{ isAccepted: true }]);
  await app.tapIcon('arrow-left');
  await app.sees('Villa Brandt');
  await app.misses('Autohaus Keller');

  await onSecondPhone(app, LENA, async (lena) => {
    await lena.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
    await lena.tap('Autohaus Keller');
    await lena.tap('USER_CARD.NO_ASSOCIATE');
    await lena.tap('Tina Kraus');
    await lena.tap('GLOBAL.CONTINUE');
    await lena.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
    await lena.sees('CONTACT_DETAIL.TRANSFER_PENDING');
  });
  await app.byHand('2. to tina@example.com', 'Accept transfer');

  // Pulling the list down fetches it again. The installation came back by a link in a mail, which
  // this phone hasn't heard of.
  await drag(app, 'Villa Brandt', { down: 150 });
  await app.tap('Autohaus Keller');
  await app.tap('USER_CARD.NO_ASSOCIATE');
  await app.tap('Lena Maier');
  await app.tap('GLOBAL.CONTINUE');
  // The association with Lena was lost on the way, so she has to be associated again before the
  // next transfer.
  await app.tap('CONTACT_DETAIL.LINK_ASSOCIATE');
  await toasts.untilTold('CONTACT_DETAIL.ASSOCIATION_TOAST');
  expect(autohaus?.localUserId).toBe(309);
  await app.tapIcon('arrow-left');
  await app.tap('Lena Maier');
  await app.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
  await app.sees('CONTACT_DETAIL.TRANSFER_PENDING');
  await app.sees('CONTACT_DETAIL.BUTTON_ABORT');
  await app.tapIcon('arrow-left');
  await app.sees('TRANSFER_STATE.PENDING');
  await app.byHand('3. to lena@example.com', 'Accept transfer');
  // Lena is user 5, so the installation is hers for the second time.
  expect(autohaus?.ownerId).toBe(5);
});

test('a local installation whose customer was deleted on another phone gets another one', async () => {
  await enter(app, TINA);
  await untilSynchronised(app);
  await onSecondPhone(app, TINA, async (other) => {
    await other.tap('HEADERS.CARD_CONTACTS');
    await other.tap('Greta Hahn');
    await other.tapIcon('edit');
    await other.tap('EDIT_CONTACT.DELETE_CLIENT');
    await button(other, 'EDIT_CONTACT.TITLE_DRAWER').click();
    // Waits for the cloud and not for the screen of the second phone, because the first phone can
    // only learn of the deletion from there.
    await other.until(() => !contactsNamed('Hahn').length);
  });

  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await drag(app, 'Autohaus Keller', { down: 150 });
  // The app fetches the list in the background, so the old name may stay for a moment. Going on
  // earlier could open an installation that still shows the deleted customer.
  await app.until(async () => !(await app.page.getByText('Greta Hahn').count()));
  await untilSynchronised(app);
  await app.tap('Schmitz Farm');
  await app.tap('USER_CARD.NO_ASSOCIATE');
  await app.tap('Paul Winter');
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('CONTACT_DETAIL.LINK_ASSOCIATE');
  await toasts.untilTold('CONTACT_DETAIL.ASSOCIATION_TOAST');
  // 303 is the identifier of Paul Winter. The upload has to replace the reference to the deleted
  // customer in the cloud, not only on the phone.
  expect(app.cloud.localSites[0]).toMatchObject({ Name: 'Schmitz Farm', LocaluserId: 303 });
});

test('a customer whom another phone has added and associated is shown although the address book was not fetched', async () => {
  const { contacts, faults, listVersions, sites } = app.cloud;
  await enter(app, TINA);
  await untilSynchronised(app);
  contacts.push({ ...contacts[0], id: 309, firstName: 'Ida', lastName: 'Roth', email: 'ida@example.com' });
  // A contact pushed into the array doesn't change the version of the list. Without the new
  // version, the app could take its stored address book for current.
  listVersions.renew(1, 'contacts');
  for (const site of sites) if (site.id === AUTOHAUS) site.localUserId = 309;
  // The installations arrive, but the address book doesn't. So the app holds an installation whose
  // customer 309 it doesn't know yet.
  faults.refuseNext('/v1/local/users', 50);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await drag(app, 'Autohaus Keller', { down: 150 });
  await app.until(faults.haveMet);
  await untilSynchronised(app);
  await app.page.getByRole('alert').getByTestId('close').click();

  // The late answer does not end the busy overlay of a save that has begun meanwhile.
  faults.delayNext('/v1/local/users', 60_000);
  faults.delayNext('/devices/1011', 120_000);
  await app.tap('Autohaus Keller');
  await app.tap('Office gateway');
  await app.sees('GATEWAY_DETAILS.MANAGEMENT_CARDS.ANAGRAPHIC');
  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.EDIT_DATA');
  await app.type('MODIFY_NAME_GATEWAY.DESCRIPTION_PLACEHOLDER', 'Behind the desk');
  await app.tap('MODIFY_NAME_GATEWAY.BUTTON');
  const overlay = app.page.getByTestId('loader');
  await overlay.waitFor();
  // Both requests must have reached the cloud before the clock moves, because the delays are
  // counted from their arrival.
  await app.until(faults.haveMet);
  // After 60 seconds the address book is answered, while the save still has 60 of its 120 seconds
  // to go. The stored address proves that the first answer was handled before the overlay is
  // checked.
  app.world.clock.advance(60_000);
  await app.until(() => app.isStored('ida@example.com'));
  expect(await overlay.isVisible()).toBe(true);
  app.world.clock.advance(60_000);
  await app.misses('MODIFY_NAME_GATEWAY.TITLE');
  await app.tapIcon('arrow-left');
  await app.sees('Ida Roth');
});

test('a customer created offline is associated with a local installation, and both are uploaded', async () => {
  await enter(app, TINA);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  // The installation has to be on the phone before the network goes, so the test waits for the
  // list and for the end of the synchronisation.
  await app.sees('Tennis club');
  await untilSynchronised(app);
  await goOffline(app);
  await app.tap('Tennis club');
  await app.tap('USER_CARD.NO_ASSOCIATE');
  await app.tap('CONTACTS_LIST.NO_CLIENT_BUTTON');
  await typeName('Ida', 'Roth');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('CONTACT_DETAIL.ABORT');
  await app.tap('CONTACT_DETAIL.LINK_ASSOCIATE');
  await app.sees('CONTACT_DETAIL.LINK_REMOVE');
  await app.goBack();
  await app.sees('USER_CARD.TITLE_ASSOCIATE');
  await app.sees('Ida Roth');
  await app.tapIcon('arrow-left');

  await app.context.setOffline(false);
  const associatedId = () => app.cloud.localSites.find(({ Name }) => Name === 'Tennis club')?.LocaluserId;
  // Stays `undefined` until the installation has been uploaded with a customer, so this waits for
  // the association and not just for the contact.
  await app.until(associatedId);
  // The reference on the installation has to be the identifier that the customer has in the cloud,
  // not one that was only valid on the phone.
  expect(contactsNamed('Roth')).toMatchObject([{ id: associatedId() }]);
});

test('a customer created offline is uploaded while the form is open, and so are the edits saved later', async () => {
  await enter(app, TINA);
  await untilSynchronised(app);
  await app.tap('HEADERS.CARD_CONTACTS');
  // Offline, a contact that is already in the cloud cannot be edited, not even when the form is open.
  await app.tap('Paul Winter');
  await app.tapIcon('edit');
  await app.type(PHONE, '+4930555');
  expect(await button(app, 'GLOBAL.SAVE_CHANGES').isDisabled()).toBe(false);
  // The form is open and has a change to save, so the button can only become disabled because of
  // the lost connection.
  await goOffline(app);
  expect(await button(app, 'GLOBAL.SAVE_CHANGES').isDisabled()).toBe(true);
  await app.tapIcon('arrow-left');
  await app.sees('CONTACT_DETAIL.INSTALLATIONS_LIST');
  expect(await app.page.getByTestId('edit').filter({ visible: true }).count()).toBe(0);
  await app.tapIcon('arrow-left');
  await app.tap('ADDRESS_BOOK.BUTTON');
  await typeName('Ida', 'Roth');
  await app.tap('GLOBAL.SAVE');
  await app.tap('Ida Roth');
  await app.tapIcon('edit');
  // The change is typed but not saved when the network returns. The contact is therefore uploaded
  // without it, and saving has to edit the uploaded contact.
  await app.type(PHONE, '+4930777');

  await app.context.setOffline(false);
  await app.until(() => contactsNamed('Roth').length);
  await untilSynchronised(app);
  await app.tap('GLOBAL.SAVE_CHANGES');
  await app.sees('+4930777');
  // Exactly one contact may match. A second one would mean that saving had created the customer
  // again.
  expect(contactsNamed('Roth')).toMatchObject([{ phone: '+4930777' }]);

  // Another phone of the technician renames the contact. The first save is refused, and the second one keeps the name.
  await app.tapIcon('edit');
  await app.type(PHONE, '+4930888');
  Object.assign(contactsNamed('Roth')[0], { firstName: 'Idalia' });
  app.cloud.listVersions.renew(1, 'contacts');
  await app.tap('GLOBAL.SAVE_CHANGES');
  await toasts.untilTold('GLOBAL.STATUS_ERROR');
  // The second save needs the new first name on the phone. Pressed earlier, it would still be
  // based on the old version.
  await app.until(() => app.isStored('Idalia'));
  await app.tap('GLOBAL.SAVE_CHANGES');
  await app.sees('+4930888');
  expect(contactsNamed('Roth')).toMatchObject([{ firstName: 'Idalia', phone: '+4930888' }]);

  // Another phone deletes the contact. After the refused save, going back leads to the list.
  await app.tapIcon('edit');
  await app.type(PHONE, '+4930999');
  app.cloud.contacts.splice(app.cloud.contacts.indexOf(contactsNamed('Roth')[0]), 1);
  app.cloud.listVersions.renew(1, 'contacts');
  await app.tap('GLOBAL.SAVE_CHANGES');
  await dismissError(app, 'GLOBAL.ERRORS.64');
  await back(app);
  await app.sees('ADDRESS_BOOK.BUTTON');
});

test('the address book refuses invalid contacts, and does not delete a customer with a pending transfer', async () => {
  await enter(app, TINA);
  await app.tap('HEADERS.CARD_CONTACTS');
  await app.tap('ADDRESS_BOOK.BUTTON');
  for (const [email, message] of [
    ['paul@example.com', 'CREATE_NEW_ASSOCIATE_CLIENT.CONTACT_ALREADY_EXIST'],
    [TINA.username, 'CREATE_NEW_ASSOCIATE_CLIENT.SAME_EMAIL'],
    ['ida@example', 'GLOBAL.ERROR_MAIL'],
  ]) {
    // The names are valid in every round, so the address is the only reason for the disabled
    // button. The three cases are an address already in the address book, the technician's own,
    // and one without a top-level domain.
    await app.type(EMAIL, email);
    await typeName('Ida', 'Roth');
    await app.sees(message);
    expect(await button(app, 'GLOBAL.SAVE').isDisabled()).toBe(true);
  }
  await app.type(EMAIL, 'IDA@example.com');
  // `fill` inserts the text at once, as if it were pasted.
  await field(app, PHONE).fill('+49 x30-777');
  // The field drops spaces, letters and hyphens and keeps the plus sign, so +49 x30-777 becomes
  // +4930777.
  expect(await field(app, PHONE).inputValue()).toBe('+4930777');
  // The customer is in the list even if it can't be fetched.
  app.cloud.faults.delayNext('/v1/local/users', 0);
  app.cloud.faults.refuseNext('/v1/local/users', 50);
  // The second click of the double click must not create a second customer. The check for exactly
  // one contact below would fail then.
  await button(app, 'GLOBAL.SAVE').dblclick();
  await app.sees('Ida Roth');
  await app.until(app.cloud.faults.haveMet);
  expect(contactsNamed('Roth')).toMatchObject([{ email: 'ida@example.com', phone: '+4930777' }]);

  await app.type('CONTACTS_LIST.PLACEHOLDER', 'PAUL@');
  await app.misses('Ida Roth');
  await app.tap('Paul Winter');
  await app.tap('CONTACT_DETAIL.INSTALLATIONS_LIST');
  await app.sees('Workshop');
  await app.tap('GLOBAL.CLOSE');
  await app.tapIcon('edit');
  const deleteCustomer = async () => {
    await app.tap('EDIT_CONTACT.DELETE_CLIENT');
    await button(app, 'EDIT_CONTACT.TITLE_DRAWER').click();
  };
  await deleteCustomer();
  await dismissError(app, 'EDIT_CONTACT.CANT_DELETE');
  // The transfer is cancelled on another phone.
  app.cloud.transfers.pop();
  await deleteCustomer();
  await toasts.untilTold('EDIT_CONTACT.DELETE_SUCCESS');
  await app.misses('Paul Winter');

  await app.type('CONTACTS_LIST.PLACEHOLDER', '55510');
  await app.tap('Greta Hahn');
  await app.tapIcon('edit');
  await deleteCustomer();
  await toasts.untilTold('EDIT_CONTACT.DELETE_SUCCESS');
  await app.misses('Greta Hahn');
  expect(contactsNamed('Hahn')).toEqual([]);
  await app.tapIcon('arrow-left');
  await openInstallation('Autohaus Keller');
  // Deleting the customer also ended the association, so the installation offers to choose a new
  // one.
  await app.sees('USER_CARD.NO_ASSOCIATE');
});

test('a swipe offers to resend or delete a pending transfer, on one row at a time', async () => {
  const { transfers, mails, faults } = app.cloud;
  // The copy gives the technician a second pending transfer, so that two rows can be swiped.
  transfers.push({ ...transfers[1], id: 703, siteId: AUTOHAUS });
  const actionsOf = (site: string) => app.page.getByTestId(`transfer of ${site}`);
  const press = (site: string, action: string) => actionsOf(site).getByText(read(action)).click();
  // An element without a box gives 0, which fails both checks below, as one expects less than 0
  // and the other more.
  const leftEdgeOf = async (site: string) => (await actionsOf(site).getByText(site).boundingBox())?.x ?? 0;
  await enter(app, TINA);
  await app.tap('TRANSFER_REQUESTS_HISTORY.TITLE');
  await app.sees('TRANSFER_STATE.ACCEPTED');

  await drag(app, 'Workshop', { left: 200 });
  faults.refuseNext('/sites/transfer', 64);
  await press('Workshop', 'TRANSFER_REQUESTS_HISTORY.SLIDE_REQUEST');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  expect(toasts.timesTold('CONTACT_DETAIL.TRANSFER_TOAST')).toBe(0);
  // Pressed without another swipe, because the row stays open after an error. Only this attempt
  // sends a mail.
  await press('Workshop', 'TRANSFER_REQUESTS_HISTORY.SLIDE_REQUEST');
  await toasts.untilTold('CONTACT_DETAIL.TRANSFER_TOAST');
  expect(mails).toMatchObject([{ to: 'paul@example.com' }]);

  await drag(app, 'Autohaus Keller', { left: 200 });
  faults.refuseNext('/transfer-sites/703', 64);
  await press('Autohaus Keller', 'TRANSFER_REQUESTS_HISTORY.SLIDE_DELETE');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  // The row is still pushed to the left after the failed deletion, so its text begins outside the
  // screen.
  expect(await leftEdgeOf('Autohaus Keller')).toBeLessThan(0);

  await drag(app, 'Workshop', { left: 200 });
  await press('Workshop', 'TRANSFER_REQUESTS_HISTORY.SLIDE_DELETE');
  await toasts.untilTold('TRANSFER_REQUESTS_HISTORY.TOAST_DELETE');
  await app.misses('Workshop');
  // Swiping the other row has closed this one, and its text is back inside the screen.
  expect(await leftEdgeOf('Autohaus Keller')).toBeGreaterThan(0);
  expect(transfers.map(({ id }) => id)).toEqual([701, 703]);

  // Accepted meanwhile
  await drag(app, 'Autohaus Keller', { left: 200 });
  // The transfer of the Workshop has been removed from the array, so index 1 is now 703, the one
  // of Autohaus Keller.
  transfers[1].isAccepted = true;
  await press('Autohaus Keller', 'TRANSFER_REQUESTS_HISTORY.SLIDE_DELETE');
  await dismissError(app, 'GLOBAL.ERRORS.65');
  await actionsOf('Autohaus Keller').getByText(read('TRANSFER_STATE.ACCEPTED')).waitFor();
  expect(toasts.timesTold('TRANSFER_REQUESTS_HISTORY.TOAST_DELETE')).toBe(0);
});

/*
 * Checks the grants of the four roles on sample actions, and then the search through a table of
 * permissions on its own.
 */
import { ACTIONS_PERMISSIONS, findValueInPermissions, ROLES } from './permissions';

test.each([
  { action: ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_TRANSFER_INSTALLATION, may: [true, false, false, false] },
  { action: ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_ASK_SUPPORT, may: [false, false, true, false] },
  { action: ACTIONS_PERMISSIONS.GATEWAY_DETAILS_DELETE_DEVICE, may: [true, true, true, false] },
  { action: ACTIONS_PERMISSIONS.QIRO_HUB_SEE_TECHNICIAN_CARDS, may: [true, true, false, false] },
])('owner, support, customer and final user may $action: $may', ({ action, may }) => {
  const { TECHNICIAN, USER } = ROLES;
  // Same order as the values in `may`, so the two must be changed together.
  const roles = [TECHNICIAN.OWNER, TECHNICIAN.SUPPORT, USER.OWNER, USER.FINAL_USER];
  expect(roles.map((role) => findValueInPermissions(role, action))).toEqual(may);
});

// The first case shows that a false ends the search, although a later section says true. Ignoring
// the top level keeps a role's own `type` from being taken for an action.
test.each([
  {
    label: 'the first section that names it decides',
    permissions: { one: { open: false }, two: { open: true } },
    value: false,
  },
  { label: 'deeper sections are searched', permissions: { one: { inner: { open: true } } }, value: true },
  { label: 'the top level is ignored', permissions: { open: true, one: {} }, value: undefined },
])('in a table of permissions $label', ({ permissions, value }) => {
  expect(findValueInPermissions(permissions, 'open')).toBe(value);
});

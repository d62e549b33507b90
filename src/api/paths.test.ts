/*
 * Pins the exact text of addresses from `paths`, above all where a value is encoded, left out or
 * replaced by a default. The first table pairs an expected address with the one that a builder
 * wrote; the second test covers the values that a builder refuses.
 */
import {
  QIRO_AUTH_API,
  QIRO_CONNECT_PATHS,
  QIRO_DEVICES_API,
  QIRO_FIRMWARES_API,
  QIRO_GATEWAYS_API,
  QIRO_USERS_API,
} from './paths';
import { ResponseCodes } from './responseCodes';

/**
 * These builders can be taken off their object because they are arrow functions that do not use
 * `this`.
 */
const { GET_ALL_BOARDUSERSLISTS, GET_TASKS, GET_REGISTRY, GET_BACKUPS, DELETE_TIMERS, DELETE_SPECIALDAY } =
  QIRO_DEVICES_API;
/**
 * The device is always 7, so the rows differ only in the address of the invited person.
 */
const withdraw = (email: string) => QIRO_DEVICES_API.DELETE_PENDING_SHARE_DEVICE_REQUEST(7, email);
/**
 * Takes the address in its encoded form and inserts it untouched, so a row shows exactly what must
 * arrive in the query.
 */
const withdrawn = (email: string) => `/share-device-pending-invitations?deviceId=7&email=${email}`;

// The builders run while the table is being made, before any test starts. A builder that throws
// would therefore stop the whole file instead of failing one row, which is why refusals have a
// test of their own.
test.each([
  // Texts are encoded.
  ['/oauth/password/reset?email=a%2Bb%40c.it', QIRO_AUTH_API.RESET_PASSWORD('a+b@c.it')],
  ['/users/username/%C3%A8-._~%21%27%28%29%2A', QIRO_USERS_API.GET_USER("è-._~!'()*")],
  ['/users/by/technician-code/..%2F1%3Fx%3D1', QIRO_USERS_API.SEARCH_TECHNICIA_BY_CODE('../1?x=1')],
  ['v1/devices/status?deviceIds=[12,15,20]', QIRO_DEVICES_API.GET_DEVICES_STATUS([12, 15, 20])],

  // An address is encoded once, whether or not the caller has encoded it.
  [withdrawn('a%2Bb%40c.it'), withdraw('a+b@c.it')],
  [withdrawn('a%2Bb%40c.it'), withdraw('a%2Bb%40c.it')],
  [withdrawn('50%2525%40c.it'), withdraw('50%25@c.it')],
  [withdrawn('50%2525%40c.it'), withdraw('50%2525%40c.it')],
  [withdrawn('50%25'), withdraw('50%')],

  // Optional parts are left out without a value, and 0 counts as none.
  ['/tasks?running=true&reverseorder=true&size=0&userid=7', GET_TASKS(7, 0, undefined, true)],
  ['/tasks?reverseorder=true&size=0&siteid=8&deviceid=9', GET_TASKS(undefined, 8, 9)],
  ['/device-models/registry?keycode=KC&userid=3', GET_REGISTRY('KC', 'S1', 3)],
  ['/device-models/registry?serial=S1', GET_REGISTRY('', 'S1')],
  ['/v1/devices/templates', QIRO_DEVICES_API.GET_TEMPLATES()],
  ['/v1/devices/templates?bvq=B%201', QIRO_DEVICES_API.GET_TEMPLATES('B 1')],

  // Here 0 is a valid identifier.
  ['/v1/devices/boardusers', GET_ALL_BOARDUSERSLISTS()],
  ['/v1/devices/boardusers?userId=0', GET_ALL_BOARDUSERSLISTS(0)],
  ['/v1/devices/boardusers?modelId=4', GET_ALL_BOARDUSERSLISTS(undefined, 4)],
  ['/v1/devices/boardusers?userId=0&modelId=4', GET_ALL_BOARDUSERSLISTS(0, 4)],

  // The first position is 0. Only a missing position means all.
  ['/automations/5/timers?position=0', DELETE_TIMERS(5, 0)],
  ['/automations/5/timers?position=-1', DELETE_TIMERS(5)],
  ['/automations/5/timers/specialdays?position=0', DELETE_SPECIALDAY(5, 0)],
  ['/automations/5/timers/specialdays?position=-1', DELETE_SPECIALDAY(5, null)],

  // Default values
  ['v1/devices/models?size=0&language=it', QIRO_DEVICES_API.GET_DEVICES_MODELS_V1({})],
  ['/v1/devices/backups?page=1&size=5&deviceId=7', GET_BACKUPS(7)],
  ['/v1/devices/backups?page=4&size=9&deviceId=7&name=a%20b&model=2&userId=3', GET_BACKUPS(7, 3, 2, 'a b', 4, 9)],
  ['/v1/devices/7/updates?stage=prod', QIRO_FIRMWARES_API.FW_UPDATES(7)],

  ['/assets/static_pages/condizioni_generali_user_it.html', QIRO_CONNECT_PATHS.GENERAL_CONDITIONS(false, 'it')],
])('writes %s', (expected, written) => {
  // Compares the whole text, so a leading slash and the order of the query parts count as well.
  expect(written).toBe(expected);
});

// The keycode is a whole segment of the path in `CREATE_GATEWAY`, but a query value in
// `GET_REGISTRY`. The same text must be refused in the first and accepted in the second.
test.each(['.', '..'])('refuses "%s" on a label, which would lead to another path', (keycode) => {
  // This code has a text that the user sees.
  const refusal = { error: { success: false, errorCode: ResponseCodes.RESP_CODE_INVALID_PARAM } };
  // The call is wrapped in a function so that `toThrow` can catch the error; `objectContaining`
  // leaves other properties of the error open.
  expect(() => QIRO_GATEWAYS_API.CREATE_GATEWAY(keycode)).toThrow(expect.objectContaining(refusal));
  expect(QIRO_DEVICES_API.GET_REGISTRY(keycode)).toBe(`/device-models/registry?keycode=${keycode}`);
});

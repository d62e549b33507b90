/*
 * Checks which message each kind of unusable input leads to, and that complete settings win over a
 * world.
 */
import { checkSettings } from './checkSettings';
import { simulatedWorldSettings } from './simulatedWorld';

/**
 * The check leaves `simulatedWorld` out of its model too, so `whole` is complete without it.
 */
const { simulatedWorld: _, ...whole } = simulatedWorldSettings('https://cloud.example');

// In the last case `JSON.stringify` drops the undefined `dev`, while `manuals` is there but has
// the wrong type: both count as lacking.
test.each([
  { given: undefined, world: undefined, told: 'built without a cloud' },
  { given: undefined, world: '192.168.1.20', told: 'is no address' },
  { given: '{"clouds":', world: 'http://192.168.1.20:4600', told: 'is no JSON' },
  { given: 'null', world: undefined, told: 'lacks everything' },
  {
    given: JSON.stringify({ ...whole, manuals: 'one', clouds: { ...whole.clouds, dev: undefined } }),
    world: undefined,
    told: 'lacks manuals, clouds.dev.',
  },
])('a bundle without a valid cloud shows "$told"', ({ given, world, told }) => {
  expect(checkSettings(given, world)).toMatchObject({ message: expect.stringContaining(told) });
});

test('complete settings are used in place of a world', () => {
  expect(checkSettings(JSON.stringify(whole), 'http://192.168.1.20:4600')).toEqual(whole);
});

/*
 * Pins down how releases compare with the installed version. The order of the arguments matters:
 * 2.5.0b3 is the same as an installed 2.5.0, but 2.5.0 is newer than an installed 2.5.0b3.
 */
import { isNewerRelease, isSameRelease } from './compareVersions';

test.each([
  { release: '1.1.10', installed: '1.1.1', isSame: false, isNewer: true },
  { release: '1.9.4', installed: '1.10.0', isSame: false, isNewer: false },
  { release: '2.5.0b3', installed: '2.5.0', isSame: true, isNewer: false },
  { release: '2.5.0', installed: '2.5.0b3', isSame: false, isNewer: true },
  { release: '2.5.0', installed: 'unknown', isSame: false, isNewer: false },
  { release: undefined, installed: '2.5.0', isSame: false, isNewer: false },
])(
  '$release is the same release as $installed: $isSame, newer: $isNewer',
  ({ release, installed, isSame, isNewer }) => {
    // An unreadable or missing version makes both answers false.
    expect([isSameRelease(release, installed), isNewerRelease(release, installed)]).toEqual([isSame, isNewer]);
  },
);

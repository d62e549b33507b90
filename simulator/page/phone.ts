/*
 * Shows the networks in reach, mobile data, location and camera of the phone, and changes the
 * phone object directly when a control is run. The rows are built from the current state on each
 * call, so a label names the change that is possible now, such as "Leave" for the joined network
 * and "Join" for the others.
 */
import type { Section } from './section';

export const phoneSection: Section = {
  title: 'The phone',
  rows: ({ phone }) => [
    ...phone.networks.map(({ ssid, password }) => ({
      name: `Wi-Fi ${ssid}`,
      state: [password ? `password ${password}` : 'open', ssid === phone.ssid && 'joined'].filter(Boolean).join(', '),
      controls: [
        ssid === phone.ssid
          ? { label: 'Leave', run: phone.leave }
          : { label: 'Join', run: () => phone.join(ssid, password) },
      ],
    })),
    {
      name: 'Mobile data',
      state: phone.hasMobileData ? 'on' : 'off',
      controls: [
        {
          label: phone.hasMobileData ? 'Switch off' : 'Switch on',
          // Flipping does what the label says because the page finds a control by its current
          // label: "Switch off" is found only while the data is on.
          run: () => {
            phone.hasMobileData = !phone.hasMobileData;
          },
        },
      ],
    },
    {
      name: 'Location',
      state: phone.isLocationOn ? 'on' : 'off',
      controls: [
        {
          label: phone.isLocationOn ? 'Switch off' : 'Switch on',
          run: () => {
            phone.isLocationOn = !phone.isLocationOn;
          },
        },
      ],
    },
    {
      name: 'Camera',
      state: phone.codeInView ?? 'sees no code',
      controls: [
        {
          label: 'Show',
          fields: [{ name: 'Code' }],
          // An empty input must become undefined, because `??` in the state above would let an
          // empty string through and show nothing.
          run: ({ Code }) => {
            phone.codeInView = Code || undefined;
          },
        },
        {
          label: 'Take away',
          run: () => {
            phone.codeInView = undefined;
          },
        },
        {
          label: phone.isCameraAllowed ? 'Forbid' : 'Allow',
          run: () => {
            phone.isCameraAllowed = !phone.isCameraAllowed;
          },
        },
      ],
    },
  ],
};

/*
 * Shows the messaging app, the SIM cards of gateways in the `prod` cloud and the messages sent so
 * far, and lets a person send an SMS to a card. Sent messages are numbered from 1, which keeps
 * their row names unique even if the same number gets the same text twice.
 */
import { gatewaysWithSim, PROVIDER_APN, sendSms, simNumberOf } from '../mobileNetwork';
import type { Section } from './section';

export const smsSection: Section = {
  title: 'SMS',
  rows: (world) => {
    const { messages } = world;
    return [
      {
        name: 'Messaging app',
        state: messages.hasMessagingApp ? 'installed' : 'none',
        controls: [
          {
            label: messages.hasMessagingApp ? 'Remove' : 'Install',
            run: () => {
              messages.hasMessagingApp = !messages.hasMessagingApp;
            },
          },
        ],
      },
      ...gatewaysWithSim(world.clouds.prod).map((gateway) => ({
        name: `SIM card of ${gateway.keycode}`,
        state: `${simNumberOf(gateway)}, APN ${PROVIDER_APN}`,
        controls: [
          {
            label: 'Send SMS',
            fields: [{ name: 'Text' }],
            // Returns the result of `sendSms`, so a text from it would appear in the status line.
            run: ({ Text }: Record<string, string>) => sendSms(world, simNumberOf(gateway), Text),
          },
          {
            label: 'Reset to factory state',
            // Resetting takes two steps: the gateway goes offline, and its keycode is noted in
            // `resetGateways`.
            run: () => {
              gateway.isOnline = false;
              messages.resetGateways.add(gateway.keycode);
            },
          },
        ],
      })),
      ...messages.sent.map(({ to, text, reply }, at) => ({
        name: `${at + 1}. to ${to}`,
        state: `${text}\n${reply ? `Reply: ${reply}` : 'No reply'}`,
      })),
    ];
  },
};

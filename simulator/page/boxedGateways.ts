import { findModel } from '../cloud/models';
import { labelOf } from '../onSite/gateways';
import type { Section } from './section';

export const boxedGatewaysSection: Section = {
  title: 'Gateways in their boxes',
  rows: ({ clouds: { prod }, phone }) =>
    prod.registry
      .filter(({ keycode }) => !prod.devices.some((device) => device.keycode === keycode))
      .map((gateway) => ({
        name: gateway.keycode,
        state: [
          findModel(gateway.modelId)?.ProductName,
          `firmware ${gateway.firmwareVersion || 'unknown'}`,
          gateway.isOnline ? 'online' : 'offline',
          gateway.isOwnedElsewhere ? "somebody else's" : 'free',
        ].join(', '),
        controls: [
          {
            label: 'Show to the camera',
            run: () => {
              phone.codeInView = labelOf(gateway);
            },
          },
        ],
      })),
};

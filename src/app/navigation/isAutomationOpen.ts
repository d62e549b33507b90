interface Params {
  deviceId?: number;
  automationId?: number;
  /** The parameters of a screen in a feature's own stack */
  params?: Params;
}

interface Stack {
  routes: { params?: object; state?: Stack }[];
}

const isOfAutomation = (automationId: number, { deviceId, automationId: id, params }: Params): boolean =>
  deviceId === automationId || id === automationId || (!!params && isOfAutomation(automationId, params));

/** Whether any screen of the automation is open, even below other screens. */
export const isAutomationOpen = (automationId: number, { routes }: Stack): boolean =>
  routes.some(
    ({ params, state }) =>
      (params && isOfAutomation(automationId, params)) || (state && isAutomationOpen(automationId, state)),
  );

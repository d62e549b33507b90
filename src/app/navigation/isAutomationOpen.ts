interface Params {
  deviceId?: number;
  automationId?: number;
  /** Of a screen inside a feature's own stack */
  params?: Params;
}

interface Stack {
  routes: { params?: object; state?: Stack }[];
}

const isOfAutomation = (automationId: number, { deviceId, automationId: id, params }: Params): boolean =>
  deviceId === automationId || id === automationId || (!!params && isOfAutomation(automationId, params));

/** Whether any screen of the automation is open, also below others. */
export const isAutomationOpen = (automationId: number, { routes }: Stack): boolean =>
  routes.some(
    ({ params, state }) =>
      (params && isOfAutomation(automationId, params)) || (state && isAutomationOpen(automationId, state)),
  );

import { settings } from './settings';

/** Asks the phone of the simulated world, which does what a browser cannot. What it refuses has a code. */
export const askSimulatedPhone = async <Answer>(path: string, order?: object): Promise<Answer> => {
  const request = order && { method: 'POST', body: JSON.stringify(order) };
  const answer = await fetch(`${settings.simulatedWorld}/phone/${path}`, request);
  const content = await answer.json();
  if (answer.ok) return content;
  throw Object.assign(new Error(content.message), { code: content.code });
};

import { settings } from './settings';

/**
 * Sends a request to the simulated world's phone, which does what a browser can't. A refusal rejects with its `code`.
 */
export const askSimulatedPhone = async <Answer>(path: string, order?: object): Promise<Answer> => {
  const request = order && { method: 'POST', body: JSON.stringify(order) };
  const answer = await fetch(`${settings.simulatedWorld}/phone/${path}`, request);
  const content = await answer.json();
  if (answer.ok) return content;
  throw Object.assign(new Error(content.message), { code: content.code });
};

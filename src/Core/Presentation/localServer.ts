import { API_URL } from '#/Platform/Device/environment';
import { ISetSIDTokenUseCaseType } from '../Data/Session/types';
import { fromCore } from '../Frame/Application/fromCore';

// For the pages for trying things by hand, which only development builds have.

/** Throws a switch of the local business server: `order('push', { data: { popupTitle: 'Hello' } })`. */
export async function order(name: string, body: object): Promise<any> {
  const answer = await fetch(`${API_URL}/control/${name}`, { method: 'POST', body: JSON.stringify(body) });
  return (await answer.json()).data;
}

/** Signs in as the local server's Anna, without a form. */
export async function signIn(): Promise<void> {
  const { sid } = await order('session', { email: 'anna@lumet.test' });
  fromCore(ISetSIDTokenUseCaseType).execute(sid);
}

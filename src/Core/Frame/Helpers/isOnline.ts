import { network } from '#/Platform/Device/network';

/** Some phones report a connection while they have none of any type. */
export async function isOnline(): Promise<boolean> {
  const { connected, type } = await network.get();
  return connected && type !== 'none';
}

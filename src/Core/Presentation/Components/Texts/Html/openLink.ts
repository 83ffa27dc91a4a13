import { links } from '#/Platform/Links/links';

/** Addresses that would run a script or show the device's own files. Browsers read past white space in them. */
const refused = /^(javascript|vbscript|data|file|content|blob):/i;

/** Opens an address out of a server's text in the system, if the system can. */
export async function openLink(address: string): Promise<void> {
  try {
    // eslint-disable-next-line no-control-regex
    if (refused.test(address.replaceAll(/[\u0000-\u0020]/g, ''))) throw new Error('No text may lead there');
    await links.open(address);
  } catch (error) {
    console.error(`Unable to open link ${address}!`, error);
  }
}

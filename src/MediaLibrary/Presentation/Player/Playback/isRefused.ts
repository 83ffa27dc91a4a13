import { files } from '#/Platform/Files/files';

/** Answers of a server that may turn out otherwise later, or for another kind of request. */
const PASSING = [405, 408, 425, 429];

/** Only a clear answer counts: without a connection nothing is known of the file. */
export async function isRefused(url: string): Promise<boolean> {
  try {
    await files.getRemoteType(url);
    return false;
  } catch (error) {
    const { status = 0 } = error as { status?: number };
    return status >= 400 && status < 500 && !PASSING.includes(status);
  }
}

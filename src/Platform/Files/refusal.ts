/** What a download rejects with when the server refuses the file. */
export class RefusedDownload extends Error {
  constructor(readonly status: number) {
    super(`The server refused the file with status ${status}`);
  }
}

/** Phones tell the status of a refused download in the message alone: "server returned HTTP 404". */
export const withStatus = (error: unknown): unknown => {
  const status = /\b(?:HTTP|status:?) (\d{3})\b/.exec(String(error))?.[1];
  return status ? new RefusedDownload(Number(status)) : error;
};

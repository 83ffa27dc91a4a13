import { RefusedDownload } from './refusal';
import { toLegalAddress } from './toLegalAddress';
import type { Transfer } from './types';

type Progress = (written: number, total: number) => void;
type Load = () => Promise<boolean>;

/** In milliseconds. */
const BREAK = 2000;

/** Loads a file through `fetch` and keeps what came, so that `resume` asks for the rest alone. */
export class StreamTransfer implements Transfer {
  private parts: Uint8Array<ArrayBuffer>[] = [];
  private written = 0;
  private running?: AbortController;
  private readonly url: string;

  constructor(
    url: string,
    private readonly save: (file: Blob) => Promise<void>,
    private readonly onProgress?: Progress,
    /** Runs the load, or answers true when the file is there without it. */
    private readonly takeTurn = (load: Load, _signal: AbortSignal): Promise<boolean> => load(),
  ) {
    this.url = toLegalAddress(url);
  }

  start(): Promise<boolean> {
    this.forget();
    return this.load();
  }

  resume(): Promise<boolean> {
    return this.load();
  }

  async pause(): Promise<void> {
    this.running?.abort();
  }

  async cancel(): Promise<void> {
    this.running?.abort();
    this.forget();
  }

  private forget(): void {
    this.parts = [];
    this.written = 0;
  }

  private async load(): Promise<boolean> {
    this.running?.abort();
    const { signal } = (this.running = new AbortController());
    const load = async () => {
      const type = await this.receive(signal);
      if (signal.aborted) return false;
      await this.save(new Blob(this.parts, { type }));
      this.forget();
      return true;
    };
    try {
      return await this.takeTurn(load, signal);
    } catch (error) {
      if (signal.aborted) return false;
      throw error;
    }
  }

  /** Answers with the content type. Goes on after a connection that broke, as long as each one brings more of the file. */
  private async receive(signal: AbortSignal): Promise<string> {
    const before = this.written;
    try {
      const response = await this.request(signal);
      await this.collect(response, signal);
      return response.headers.get('content-type') ?? '';
    } catch (error) {
      if (signal.aborted || error instanceof RefusedDownload) throw error;
      // Browsers break the connections of a page a moment before they leave it or load it anew. Its downloads have not
      // failed: the next page goes on with them.
      await new Promise((resolve) => setTimeout(resolve, BREAK));
      if (signal.aborted || this.written <= before) throw error;
      return this.receive(signal);
    }
  }

  private async request(signal: AbortSignal): Promise<Response> {
    if (this.written) {
      const rest = await fetch(this.url, { signal, headers: { Range: `bytes=${this.written}-` } });
      if (rest.status === 206) return rest;
      // This server knows no parts, or the file is another one by now: begin again.
      this.forget();
      if (rest.ok) return rest;
    }
    const whole = await fetch(this.url, { signal });
    if (!whole.ok) throw new RefusedDownload(whole.status);
    return whole;
  }

  private async collect(response: Response, signal: AbortSignal): Promise<void> {
    const total = this.written + Number(response.headers.get('content-length') ?? 0);
    const reader = response.body?.getReader();
    for (;;) {
      const { done = true, value } = (await reader?.read()) ?? {};
      // A last part may still come after the stop, when the next request already asks for it.
      if (signal.aborted || done) return;
      if (!value) continue;
      this.parts.push(value);
      this.written += value.length;
      this.onProgress?.(this.written, Math.max(total, this.written));
    }
  }
}

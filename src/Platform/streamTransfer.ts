import { RefusedDownload } from './refusal';
import type { Transfer } from './types';

type Progress = (written: number, total: number) => void;

/** Loads a file through `fetch` and keeps what came, so that `resume` asks for the rest alone. */
export class StreamTransfer implements Transfer {
  private parts: Uint8Array<ArrayBuffer>[] = [];
  private written = 0;
  private running?: AbortController;

  constructor(
    private readonly url: string,
    private readonly save: (file: Blob) => Promise<void>,
    private readonly onProgress?: Progress,
  ) {}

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
    try {
      const response = await this.request(signal);
      const type = response.headers.get('content-type') ?? '';
      if (!(await this.collect(response, signal))) return false;
      await this.save(new Blob(this.parts, { type }));
      this.forget();
      return true;
    } catch (error) {
      if (signal.aborted) return false;
      throw error;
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

  /** False: stopped on the way. */
  private async collect(response: Response, signal: AbortSignal): Promise<boolean> {
    const total = this.written + Number(response.headers.get('content-length') ?? 0);
    const reader = response.body?.getReader();
    for (;;) {
      const { done = true, value } = (await reader?.read()) ?? {};
      // A last part may still come after the stop, when the next request already asks for it.
      if (signal.aborted) return false;
      if (done) return true;
      if (!value) continue;
      this.parts.push(value);
      this.written += value.length;
      this.onProgress?.(this.written, Math.max(total, this.written));
    }
  }
}

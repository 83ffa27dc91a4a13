import { injectable } from '#/Core/Frame/Container/injectable';
import {
  type APIErrorEntry,
  type APIFailure,
  type DebugRecord,
  type IAPIHTTPDataSource,
  IAPIHTTPDataSourceType,
  type ILegacyAPIHTTPDataSource,
  type LegacyAPIRequest,
} from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { ConnectionSettings } from './ConnectionSettings';
import { createError, toFailure } from './failures';
import { requestRecord } from './requestRecord';
import { TIME_LIMIT, withinTime } from './withinTime';

type HTTPClient = (url: string, init: RequestInit) => Promise<Response>;
type ErrorHandler = (error: APIErrorEntry) => void;

/** What an answer holds: a list whose first element maps names to values. Absent when the server has nothing to say. */
type AnswerRecord = (Record<string, unknown>[] & Partial<APIFailure>) | null | undefined;

interface Answer {
  responses?: AnswerRecord[];
  data?: AnswerRecord;
}

const LEGACY_HEADERS = {
  Authorization: 'sid',
  'X-Client-Token': 'applicationToken',
  'X-Client-Profile': 'profile',
} as const;

/** The older form of a request: always a POST, with the options as its only resource. */
@injectable({ type: 'singleton', dependencies: [IAPIHTTPDataSourceType] })
export class LegacyAPIHTTPDataSource extends ConnectionSettings implements ILegacyAPIHTTPDataSource {
  private static httpClient: HTTPClient = (url, init) => fetch(url, init);
  private static errorHandler: ErrorHandler = () => {};

  readonly debugMessages = new Observable<DebugRecord>();
  readonly interceptor = new Observable<AnswerRecord | APIFailure>();

  constructor(private readonly apiDataSource: IAPIHTTPDataSource) {
    super();
    this.interceptor.observe(this, (record) => {
      for (const error of record?.error ?? []) LegacyAPIHTTPDataSource.errorHandler(error);
    });
  }

  static setHTTPClient(client: HTTPClient): void {
    LegacyAPIHTTPDataSource.httpClient = client;
  }

  static setErrorHandler(handler: ErrorHandler): void {
    LegacyAPIHTTPDataSource.errorHandler = handler;
  }

  get(request: LegacyAPIRequest): Promise<{ data?: unknown }> {
    return this.request(Object.assign(request, { method: 'GET' as const }));
  }

  post(request: LegacyAPIRequest): Promise<{ data?: unknown }> {
    return this.request(Object.assign(request, { method: 'POST' as const }));
  }

  delete(request: LegacyAPIRequest): Promise<{ data?: unknown }> {
    return this.request(Object.assign(request, { method: 'DELETE' as const }));
  }

  async request(request: LegacyAPIRequest): Promise<{ data?: unknown }> {
    request.ac ??= new AbortController();
    const { baseUrl, headers } = this.getServerParams(request.namespace);
    const url = `${baseUrl}/${request.path}`;
    const body = { Resources: [request.params] };
    try {
      const record = await withinTime(TIME_LIMIT, request.ac, this.send(url, body, headers, request.ac.signal));
      const result = { data: record?.[0]?.[request.params?.name ?? ''] };
      this.logCurl(url, body, headers, result);
      return result;
    } catch (failure) {
      this.logCurl(url, body, headers, failure);
      // The report itself is not reported.
      if (request.path !== 'exceptions') this.report(url, body, failure as Partial<APIFailure & APIErrorEntry>);
      const record = this.handleError(failure);
      this.fireInterceptors(record);
      throw record as unknown;
    }
  }

  createError(code: number, message?: string): APIFailure {
    return createError(code, message);
  }

  getServerParams(namespace?: string): { baseUrl: string; headers: Record<string, string> } {
    return { baseUrl: this.getAddress(namespace), headers: this.getHeaders(LEGACY_HEADERS) };
  }

  /** Picks the record out of an answer, and fails with it when it holds an error. */
  async sterilization(response: Response): Promise<AnswerRecord> {
    if (response.statusText !== 'OK' && !response.ok) throw this.createError(response.status) as unknown;
    const answer = (await response.json()) as Answer | null;
    const record = answer?.responses ? answer.responses[0] : answer?.data;
    if (record === undefined && !answer?.responses) throw this.createError(-1) as unknown;
    if (record?.error) throw record as unknown;
    this.fireInterceptors(record);
    return record;
  }

  handleError(failure: unknown): APIFailure {
    return toFailure(failure);
  }

  logCurl(url: string, body: unknown, headers: Record<string, string>, response: unknown): void {
    this.debugMessages.next(requestRecord({ method: 'POST', url, headers, body }, response));
  }

  fireInterceptors(record: AnswerRecord | APIFailure): void {
    this.interceptor.next(record);
  }

  private async send(
    url: string,
    body: unknown,
    headers: Record<string, string>,
    signal: AbortSignal,
  ): Promise<AnswerRecord> {
    const response = await LegacyAPIHTTPDataSource.httpClient(url, {
      method: 'POST',
      headers: { ...headers, 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      signal,
    });
    return this.sterilization(response);
  }

  private report(path: string, body: unknown, { code, message, error }: Partial<APIFailure & APIErrorEntry>): void {
    void this.apiDataSource.logException({
      path,
      exception: code ?? error?.[0]?.code,
      message: message ?? error?.[0]?.message ?? '',
      body,
      external_identifier: code === undefined && message !== undefined ? 'script' : undefined,
    });
  }
}

import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

export interface RequestParams {
  expand?: string[];
  paging?: { limit: number };
  /** "object": answer with the stored object. */
  return?: string;
  query?: Record<string, unknown>;
  filter?: Record<string, unknown>;
  include_fields?: string[];
  /** Unix seconds. */
  created_at_gt?: number;
  /** Legacy form alone: the resource whose value the answer holds. */
  name?: string;
}

export interface APIRequest {
  /** Relative to the namespace, without a leading slash. Ids go into it through `serverPath`. */
  path: string;
  data?: Record<string, unknown>;
  params?: RequestParams;
  /** For this request, in place of the configured one. */
  namespace?: string;
  /**
   * The answer is not about the customer, so that it also counts when another session has begun meanwhile. All other
   * requests fail then with `SessionEnded`. Where the server refuses the session, the request goes out again without it,
   * and when that succeeds, customers are not asked to sign in.
   */
  outlivesSession?: boolean;
  /**
   * The answer is laid over defaults, and null takes one out. "in lists": its entries are known by their place. In all other
   * answers null says no more than what is absent.
   */
  keepsNulls?: boolean | 'in lists';
}

/** Asks in another session than the present one, or with an empty id in none. The present one stays, and hears nothing. */
export interface SessionRequest extends APIRequest {
  sid?: string;
  /** A sign-in has to know that the session is refused, also where it succeeds without it. */
  isOfSignIn?: boolean;
}

/** What the older form writes into the request record. */
export interface LegacyAPIRequest extends APIRequest {
  method?: 'GET' | 'POST' | 'DELETE';
  /** Cancels the request. */
  ac?: AbortController;
}

/** Announces a newer application. */
export interface NewVersion {
  build: number;
  force_update: boolean;
  description?: string;
  download_url?: string;
}

export interface AnswerMeta {
  new_version?: NewVersion;
}

export interface WarningPayload {
  type?: 'alert' | 'confirm';
  title?: string;
  redirect_url?: string;
  buttons?: Array<{ action: string; title: string; payload?: { params?: Record<string, unknown> } }>;
}

export interface APIResponse<T = unknown> {
  /** Absent or null when the server has nothing to say, which is a success. */
  data?: T | null;
  meta?: AnswerMeta;
  success?: Array<{ message: string }>;
  warning?: Array<{ message: string; payload: WarningPayload }>;
}

export interface APIErrorEntry {
  message: string;
  code: number;
}

/** What the server answers when it refuses. */
export interface APIFailure {
  error: APIErrorEntry[];
  meta?: AnswerMeta;
}

/** What a failed operation rejects with: the first entry's `code` and `message` stand on top as well. */
export interface APIError extends Error, APIFailure {
  code: number;
  /** False where no record of the server has come: nobody knows then what the server has done. */
  isOfServer: boolean;
}

/** One record for each request, in their order; some may have failed. */
export interface APIBatchResponse {
  responses: Array<APIResponse<any> | APIFailure>;
  hasError: boolean;
}

export interface UploadedFile {
  /** Names the file in later requests. */
  token: string;
  url: string;
}

export interface ExceptionLog {
  path: string;
  /** The code, or a short text. A failure inside the application may have neither. */
  exception?: string | number;
  message: string;
  body: unknown;
  /** "script" for a failure inside the application, or the name of the module that reports. */
  external_identifier?: string;
}

export interface DebugRecord {
  type: string;
  data: unknown;
}

/** The session may have changed since the request was sent: what the answer says of it holds no more. */
export type Interceptor = (answer: APIResponse | APIFailure, isOfPresentSession: boolean) => void;
export type ExceptionsHandler = (exceptions: ExceptionLog[]) => void;

/** The settings that travel with every request. A request under way keeps those it was built with. */
export interface IConnectionSettings {
  setServerURL(url: string): void;
  mock(): void;
  unmock(): void;
  setApplicationToken(token: string): void;
  setAPIVersion(version: string): void;
  setNamespace(namespace: string): void;
  setSID(sid: string | undefined): void;
  setLastSID(sid: string | undefined): void;
  setProfile(keyword: string): void;
  setDevice(device: string): void;
  setApplicationBuild(build: number | string): void;
  setBundleBuild(build: number | string): void;
}

/** The way to the business's server. Every operation fails with an `APIError`. */
export interface IAPIHTTPDataSource extends IConnectionSettings {
  get<T = any>(request: SessionRequest): Promise<APIResponse<T>>;
  post<T = any>(request: SessionRequest): Promise<APIResponse<T>>;
  delete<T = any>(request: APIRequest): Promise<APIResponse<T>>;
  batchGet(requests: APIRequest[]): Promise<APIBatchResponse>;
  batchPost(requests: APIRequest[]): Promise<APIBatchResponse>;
  /** Takes the "file:" address of a stored or picked file. */
  uploadFile(uri: string): Promise<UploadedFile>;
  /** Never fails: a report that cannot be sent goes to the handlers below. */
  logException(exception: ExceptionLog): Promise<unknown>;
  /** For reports that were kept: true once the server has taken them. The handlers do not hear of a failure. */
  batchLogException(exceptions: ExceptionLog[]): Promise<boolean>;
  /** Receives the reports that could not be delivered. Answers with what removes the handler. */
  addOnLogExceptionErrorHandler(handler: ExceptionsHandler): () => void;
  /** Sees every answer and every failure before the caller does. */
  addInterceptor(interceptor: Interceptor): () => void;
  readonly debugMessages: Observable<DebugRecord | undefined>;
  setLanguage(code: string): void;
  setBehavior(behavior: string): void;
}

export const IAPIHTTPDataSourceType: Token<IAPIHTTPDataSource> = { description: 'IAPIHTTPDataSource' };

/** The older request form. It is configured like the other one, and fails with an `APIFailure`. */
export interface ILegacyAPIHTTPDataSource extends IConnectionSettings {
  get(request: LegacyAPIRequest): Promise<{ data?: unknown }>;
  post(request: LegacyAPIRequest): Promise<{ data?: unknown }>;
  delete(request: LegacyAPIRequest): Promise<{ data?: unknown }>;
}

export const ILegacyAPIHTTPDataSourceType: Token<ILegacyAPIHTTPDataSource> = {
  description: 'ILegacyAPIHTTPDataSource',
};

export const FileExtention = { png: 'png', jpg: 'jpg' } as const;

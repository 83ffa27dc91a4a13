export interface FileInfo {
  exists: boolean;
  size?: number;
  /** Seconds since 1970. */
  modified?: number;
  /** The content type, as far as the platform knows it. */
  type?: string;
}

export interface RemoteType {
  /** The content type as the server writes it, parameters and all. Some answers have none. */
  type?: string;
  /** Where the answer came from in the end, after redirects. */
  url: string;
}

export interface Files {
  /** First thing at the start: makes `displayUri` answer at once. */
  prepare(): Promise<void>;
  /** A "file:" address that ends with "/". */
  readonly cacheDirectory: string;
  readText(uri: string): Promise<string>;
  /** An address that holds the file itself, so that it is drawn without a read. */
  toMemory(uri: string): Promise<string>;
  writeText(uri: string, text: string): Promise<void>;
  info(uri: string): Promise<FileInfo>;
  /** Does nothing when there is no such file. */
  remove(uri: string): Promise<void>;
  /** Asks for a file without loading it. A refused answer rejects with `{ status }`. */
  getRemoteType(url: string): Promise<RemoteType>;
  /**
   * `toUri` names the file by its content type; completes with that name. A refused answer rejects with `{ status }` and
   * leaves no file.
   */
  download(url: string, toUri: (type: string) => string): Promise<string>;
  /**
   * Loads a picture that can't be downloaded, and completes with the address that draws it; with nothing where there is no
   * picture. Browsers show those of every host, but give them to scripts only where the host allows it (CORS).
   */
  loadDrawable(url: string): Promise<string | undefined>;
  createTransfer(url: string, uri: string, onProgress?: (written: number, total: number) => void): Transfer;
  /**
   * The playable, drawable address of a stored file. Called by the cached image view and by the platform layer:
   * all other code keeps and hands on "file:" addresses.
   */
  displayUri(uri: string): string;
  /** For `FormData`: finds name and content type itself. */
  formPart(uri: string): Promise<Blob>;
}

/** `start` and `resume` answer true when the file is complete and false when paused or cancelled; else they reject. */
export interface Transfer {
  start(): Promise<boolean>;
  resume(): Promise<boolean>;
  pause(): Promise<void>;
  cancel(): Promise<void>;
}

export interface PickOptions {
  video?: boolean;
  multiple?: boolean;
  quality?: number;
}

export interface PickedAsset {
  uri: string;
  width: number;
  height: number;
  /** The content type, such as "image/jpeg". */
  type?: string;
  /** Of a video, in milliseconds. */
  duration?: number;
}

/** Cancelled gives an empty list. */
export interface ImagePicker {
  fromLibrary(options?: PickOptions): Promise<PickedAsset[]>;
  fromCamera(options?: PickOptions): Promise<PickedAsset[]>;
}

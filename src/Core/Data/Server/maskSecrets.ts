import { isRecord } from '#/Core/Frame/Helpers/isRecord';

const MASK = '***';

/** Names of fields, headers and query keys. In links they also stand in brackets: "qv_payload[authorization]". */
const SECRET_NAME =
  /(?:^|\[)(?:sid|last_?sid|authorization|api_?key|oauth_?id|code_?verifier|account_?number|bank_?sort_?code)\]?$|password|(?:token|client_?secret)\]?$|last-session$/i;

/** A field within a text: a body in a command line, the piece of an answer in an error message. It may be cut off. */
const JSON_FIELD = /"([^"\\\s]+)"\s*:\s*(?:"[^"\\]*(?:\\.[^"\\]*)*"?|[^\s,"{}[\]]+)/g;

/** What stands before the name belongs to the match: long texts without pairs would otherwise be read again and again. */
const QUERY_FIELD = /(^|[^\w%[\].~-])([\w%[\].~-]+)=([^&#\s"'<>]+)/g;

const TOKEN_IN_PATH = /(register_token_infos\/id(?::|%3A)|recover-password\/)[^/?&#\s"'<>]+/gi;

const decode = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

const maskPair = (pair: string, before: string, name: string, value: string): string => {
  if (SECRET_NAME.test(decode(name))) return `${before}${name}=${MASK}`;
  // The value may be a record or an address with secrets of its own.
  const text = decode(value);
  const masked = maskText(text);
  return masked === text ? pair : `${before}${name}=${encodeURIComponent(masked)}`;
};

function maskText(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      const value: unknown = JSON.parse(text);
      const masked = JSON.stringify(maskSecrets(value));
      // Without a secret the text keeps its own spaces and line breaks.
      return masked === JSON.stringify(value) ? text : masked;
    } catch {
      // It only looks like JSON, or is cut off.
    }
  }
  return text
    .replace(JSON_FIELD, (field, name: string) => (SECRET_NAME.test(name) ? `"${name}":"${MASK}"` : field))
    .replace(TOKEN_IN_PATH, `$1${MASK}`)
    .replace(QUERY_FIELD, maskPair);
}

/**
 * A copy, as JSON keeps it, with "***" in place of every password, session id, token and bank detail: at any depth, in
 * addresses and in JSON texts too. Whatever is logged, reported or kept for a later report goes through here first.
 */
export function maskSecrets<T>(value: T): T {
  const text = JSON.stringify({ value }, (name, part: unknown) => {
    if (part === null || part === undefined) return part;
    if (SECRET_NAME.test(name)) return MASK;
    if (typeof part === 'string') return maskText(part);
    // The message of an error is not among the fields that JSON sees.
    if (typeof part === 'object' && 'message' in part) return { ...part, message: part.message };
    // Views, players and the like: they lead from one to the next, and back again, without end.
    return typeof part === 'object' && !Array.isArray(part) && !isRecord(part)
      ? Object.prototype.toString.call(part)
      : part;
  });
  return (JSON.parse(text) as { value: T }).value;
}

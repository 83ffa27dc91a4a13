import type { ValidationRule } from '#/Core/Frame/Contracts/validation';

/**
 * What patterns of other languages have, such as "\A", "[[:alpha:]]" and "#^...$#". JavaScript takes it for plain characters,
 * and no entry would ever fit.
 */
const FOREIGN = /^[#~]\^|\\[AZzQh]|\[\[:/;

/** "/pattern/flags", or the pattern alone. Either slash may be missing. */
function readPattern(regex: string): RegExp {
  if (FOREIGN.test(regex)) throw new SyntaxError(`${regex} is no pattern of JavaScript`);
  const [, pattern = '', flags = ''] = /^\/?(.*?)(?:\/([a-z]*))?$/i.exec(regex) ?? [];
  // "\p{L}" is a letter of any alphabet with this flag alone, which other languages do not ask for.
  return new RegExp(pattern, /\\p/i.test(pattern) && !/[uv]/.test(flags) ? `${flags}u` : flags);
}

/** Whether a field may hold this text. Fails for a pattern that cannot be read. */
export const fitsRule = (text: string, { regex, required }: ValidationRule): boolean =>
  text || required == null ? readPattern(regex ?? '').test(text) : !required;

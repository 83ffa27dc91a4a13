import type { ValidationRule } from '#/Core/Frame/Contracts/validation';

/** What may follow a pattern. Any other ending belongs to the pattern itself. */
const FLAGS = ['/g', '/i', '/m', '/gi', '/gim', '/im'];

function readPattern(regex: string): RegExp {
  const pattern = regex.replace(/^\//, '').replace(/\/$/, '');
  const flags = FLAGS.find((ending) => pattern.endsWith(ending)) ?? '';
  return new RegExp(pattern.slice(0, pattern.length - flags.length), flags.slice(1));
}

/** Whether a field may hold this text. Fails for a pattern that cannot be read. */
export const fitsRule = (text: string, { regex, required }: ValidationRule): boolean =>
  !(required && !text) && readPattern(regex ?? '').test(text);

export type Props = Record<string, unknown>;

const copy = (list: readonly unknown[]): unknown[] =>
  list.map((item) => (Array.isArray(item) ? copy(item as unknown[]) : item));

/** The properties as they are now. Lists are copied: changed in place, they count as a change. */
export function remember(props: Props): Props {
  let remembered = props;
  for (const name in props) {
    const value = props[name];
    if (!Array.isArray(value)) continue;
    if (remembered === props) remembered = { ...props };
    remembered[name] = copy(value as unknown[]);
  }
  return remembered;
}

/** Whether all properties are what they were: by name, and lists element by element. */
export function areSame(before: Props, now: Props): boolean {
  if (before === now) return true;
  let count = 0;
  for (const name in now) {
    if (!isSame(before[name], now[name])) return false;
    count++;
  }
  for (const name in before)
    if (name in now) count--;
    else return false;
  return count === 0;
}

const isSame = (before: unknown, now: unknown): boolean =>
  before === now ||
  (Array.isArray(before) &&
    Array.isArray(now) &&
    before.length === now.length &&
    before.every((item, index) => isSame(item, now[index])));

const saves = new WeakMap<object, Promise<unknown>>();

/**
 * "Save" that is pressed twice makes one record: while a form is being saved, the second press waits for the answer to the
 * first one.
 */
export function saveOnce<T>(form: object, save: () => Promise<T>): Promise<T> {
  const present = saves.get(form) as Promise<T> | undefined;
  if (present) return present;
  const saving = save().finally(() => saves.delete(form));
  saves.set(form, saving);
  return saving;
}

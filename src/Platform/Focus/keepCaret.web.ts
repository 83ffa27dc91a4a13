/**
 * Called before another text takes the place of what was just typed: the browser would move the caret behind its end, and
 * the next letters with it. It stays as far from the end as it is.
 */
export function keepCaret(field: unknown): void {
  const input = field as HTMLInputElement;
  if (document.activeElement !== input || input.selectionEnd === null) return;
  const rest = input.value.length - input.selectionEnd;
  // React writes the text as soon as the event is over.
  queueMicrotask(() => {
    const position = Math.max(input.value.length - rest, 0);
    if (document.activeElement === input) input.setSelectionRange(position, position);
  });
}

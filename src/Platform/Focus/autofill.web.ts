const FILLED = 'field-filled';
const EMPTIED = 'field-emptied';

/** The browser starts an animation when it fills a field in: nothing else tells it. Once for the page. */
function addRules(): void {
  if (document.getElementById(FILLED)) return;
  const style = document.createElement('style');
  style.id = FILLED;
  style.textContent = `
    @keyframes ${FILLED} { from {} }
    @keyframes ${EMPTIED} { from {} }
    input { animation: ${EMPTIED} 1ms }
    input:autofill { animation: ${FILLED} 1ms }`;
  document.head.append(style);
}

/**
 * Tells whether the browser has filled a text field in. A page that has just opened gets no event for it, and no text
 * before the first click or key. Returns what ends it.
 */
export function followAutofill(field: unknown, onChange: (isAutofilled: boolean) => void): () => void {
  const input = field as HTMLInputElement;
  let last = EMPTIED;
  const tell = ({ animationName }: AnimationEvent): void => {
    if (animationName === last || ![FILLED, EMPTIED].includes(animationName)) return;
    last = animationName;
    onChange(last === FILLED);
  };
  addRules();
  input.addEventListener('animationstart', tell);
  return () => input.removeEventListener('animationstart', tell);
}

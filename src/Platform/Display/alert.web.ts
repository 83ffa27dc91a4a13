import { onBackPress } from '../Press/backButton';
import { createAlertQueue, type DrawAlert } from './alertQueue';
import type { AlertButton } from './types';

/** A family of its own holds the bold letters: the browser must not make them bolder still. */
const bold = 'font-weight:600;font-family:var(--page-bold,inherit);font-synthesis:none';

/** In the business's look, as soon as `setPageStyle` has been told of it. */
const look = {
  dialog:
    'box-sizing:border-box;width:min(20rem,calc(100vw - 2rem));border:1px solid rgb(128 128 128/.3);border-radius:14px;padding:20px;' +
    'background:var(--page-ground,Canvas);color:var(--page-text,CanvasText);' +
    'font:16px/1.4 var(--page-font,system-ui),system-ui,sans-serif;' +
    'box-shadow:0 8px 40px rgb(0 0 0/.35)',
  title: `margin:0 0 8px;font-size:18px;${bold}`,
  message: 'margin:0 0 8px;white-space:pre-wrap;overflow-wrap:anywhere',
  // The text of the last button ends where the text above ends, which leaves room for three words side by side.
  buttons: 'display:flex;flex-wrap:wrap;justify-content:flex-end;margin:12px -12px 0',
  button:
    'min-width:44px;min-height:44px;padding:0 12px;border:0;border-radius:8px;background:none;cursor:pointer;' +
    `font:inherit;color:var(--page-accent,LinkText);${bold}`,
};

const create = <K extends keyof HTMLElementTagNameMap>(tag: K, style: string, text = ''): HTMLElementTagNameMap[K] => {
  const element = document.createElement(tag);
  element.style.cssText = style;
  element.textContent = text;
  return element;
};

/** What lies around a dialog belongs to it as well. */
const isBeside = (dialog: HTMLElement, { target, clientX, clientY }: MouseEvent): boolean => {
  const { left, right, top, bottom } = dialog.getBoundingClientRect();
  return target === dialog && (clientX < left || clientX > right || clientY < top || clientY > bottom);
};

/** The browser's own dialog lies above everything, also above a `Modal`, and keeps the focus inside. */
const draw: DrawAlert = ({ title, message, buttons }, answered) => {
  const dialog = create('dialog', look.dialog);
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title || message;
  dialog.ariaDescription = message;
  dialog.setAttribute('closedby', 'none');
  dialog.addEventListener('cancel', (event) => event.preventDefault());

  const answer = (button: AlertButton) => {
    // Closed first: only then the focus goes back to where it was.
    dialog.close();
    dialog.remove();
    back.remove();
    window.removeEventListener('keyup', hear, true);
    answered(button);
  };
  const leave = () => {
    const wayOut = buttons.find(({ isWayOut }) => isWayOut);
    if (wayOut) answer(wayOut);
  };
  // The screen that the alert is about must not close beneath it.
  const back = onBackPress(leave);
  const hear = (event: KeyboardEvent) => {
    // A `Modal` beneath would take the Escape for itself and close.
    event.stopPropagation();
    if (event.key === 'Escape') leave();
  };
  // Not the dialog's: where a press has taken the focus from its buttons, no key would reach it.
  window.addEventListener('keyup', hear, true);
  let isPressOutside = false;
  dialog.addEventListener('pointerdown', (event) => (isPressOutside = isBeside(dialog, event)));
  dialog.addEventListener('click', (event) => {
    // Not where a press ends that began in the text.
    if (isPressOutside && isBeside(dialog, event)) leave();
  });

  const row = create('div', look.buttons);
  for (const button of buttons) {
    const element = create('button', look.button, button.text);
    element.addEventListener('click', () => answer(button));
    row.append(element);
  }
  if (title) dialog.append(create('h2', look.title, title));
  if (message) dialog.append(create('p', look.message, message));
  dialog.append(row);
  document.body.append(dialog);
  // A dialog gives the focus back to the element that had it when the dialog opened. Another one that closes just now
  // hands the focus on a moment later: this one waits for that.
  queueMicrotask(() => dialog.showModal());
};

export const showAlert = createAlertQueue(draw);

import { createAlertQueue, type DrawAlert } from './alertQueue';
import { onBackPress } from './backButton';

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
  buttons: 'display:flex;flex-wrap:wrap;justify-content:flex-end;gap:4px;margin-top:12px',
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

/** The browser's own dialog lies above everything, also above a `Modal`, and keeps the focus inside. */
const draw: DrawAlert = ({ title, message, buttons }, answered) => {
  const dialog = create('dialog', look.dialog);
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title || message;
  dialog.ariaDescription = message;
  dialog.setAttribute('closedby', 'none');
  dialog.addEventListener('cancel', (event) => event.preventDefault());
  // A `Modal` beneath would take the Escape for itself and close.
  dialog.addEventListener('keyup', (event) => event.stopPropagation());
  // The screen that the alert is about must not close beneath it.
  const back = onBackPress(() => {});

  const row = create('div', look.buttons);
  for (const button of buttons) {
    const element = create('button', look.button, button.text);
    element.addEventListener('click', () => {
      // Closed first: only then the focus goes back to where it was.
      dialog.close();
      dialog.remove();
      back.remove();
      answered(button);
    });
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

/** An alert that only its buttons close. */
export const showAlert = createAlertQueue(draw);

import type { AlertButton, AlertOptions } from './types';

export interface DrawnAlert {
  title: string;
  message: string;
  /** At least one. */
  buttons: AlertButton[];
}

/** Shows one alert and calls `answered` once, with the pressed button, when it is gone. */
export type DrawAlert = (alert: DrawnAlert, answered: (button: AlertButton) => void) => void;

/**
 * One alert at a time, oldest first. Android would otherwise replace the first by the second, and the caller of the
 * first would wait for its answer for ever.
 */
export const createAlertQueue = (draw: DrawAlert): ((options: AlertOptions) => void) => {
  const waiting: AlertOptions[] = [];
  let showing = false;

  const showNext = () => {
    const next = showing ? undefined : waiting.shift();
    if (!next) return;
    showing = true;
    const { title = '', message = '', buttons = [] } = next;
    draw({ title, message, buttons: buttons.length ? buttons : [{ text: 'OK' }] }, (button) => {
      showing = false;
      try {
        button.onPress?.();
      } finally {
        showNext();
      }
    });
  };

  return (options) => {
    waiting.push(options);
    showNext();
  };
};

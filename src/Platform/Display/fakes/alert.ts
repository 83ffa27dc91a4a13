import type { AlertOptions } from '../types';

/** The alerts that wait for an answer, oldest first. */
export const alerts: AlertOptions[] = [];

export const showAlert = (options: AlertOptions): void => void alerts.push(options);

/** Answers the oldest alert; without buttons it has one "OK". */
export const pressAlert = (text = 'OK'): void => {
  const { buttons = [], title } = alerts[0] ?? {};
  const button = buttons.length ? buttons.find((one) => one.text === text) : text === 'OK' && { text };
  if (!alerts.length || !button) throw new Error(`No button "${text}" in the alert "${title}"`);
  alerts.shift();
  if ('onPress' in button) button.onPress?.();
};

export const reset = (): void => void (alerts.length = 0);

import type { HostInstance } from 'react-native';

/** Leads to what has to be mended before the customer can go on: the first control in the view. */
export const focusControl = (view: HostInstance): void =>
  (view as unknown as HTMLElement).querySelector<HTMLElement>('button, [tabindex="0"]')?.focus();

import { appState } from '#/Platform/Device/appState';

/** Completes as soon as the application is in the foreground, at once when it already is. Never fails. */
export const whenAppIsActive = (): Promise<void> => appState.whenActive();

/** Pages for trying things, which development builds alone have. */
export const isDevelopmentPage = (): boolean =>
  /^\?(host|platform|navigation|services|gallery)/.test(globalThis.location?.search ?? '');

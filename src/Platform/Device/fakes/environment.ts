export const API_URL = 'http://server.test';
export const APPLICATION_TOKEN = 'test-token';
export const VERSION = '1.0.0';
export const ENVIRONMENT = 'test';
export const SHORT_LINKS_URL: string = '';
export const MAKER_URL = 'https://maker.test';
export const GOCARDLESS_URL = 'https://gocardless.test/dropin.js';
